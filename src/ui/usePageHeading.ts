import type { AppTextProps } from './AppText';

export type PageHeading = Pick<AppTextProps, 'role' | 'aria-level' | 'ref'>;

/** The props of the text that is the page's heading. */
export function usePageHeading(_title: string): PageHeading {
  return { role: 'heading', 'aria-level': 1 };
}

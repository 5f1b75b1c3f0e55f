import type { AppTextProps } from './AppText';

export type PageHeading = Pick<AppTextProps, 'role' | 'aria-level' | 'ref'>;

/** What makes a text the page's own heading. */
export function usePageHeading(_title: string): PageHeading {
  return { role: 'heading', 'aria-level': 1 };
}

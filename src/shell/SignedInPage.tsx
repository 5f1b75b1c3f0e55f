import type { ComponentProps } from 'react';
import { useSessionStore } from '@/frame/session';
import { useAllMessages, useI18n } from '@/i18n/i18n';
import { FullScreenLoader } from '@/ui/FullScreenLoader';
import { PageReads } from '@/ui/PageReads';

/** Whether the session is restored and the screens' texts are there. */
export function useIsReady(): boolean {
  const hasTexts = useAllMessages();
  return useSessionStore((session) => session.initialized) && hasTexts;
}

export function PageLoader() {
  const { t } = useI18n();
  return <FullScreenLoader label={t('app.loading.restoreWorkbench')} />;
}

type Props = ComponentProps<typeof PageReads> & { route: { name: string }; navigation: { isFocused: () => boolean } };

/**
 * Wraps each signed-in page, as the `screenLayout` of its navigator. Only the pages wait for the session: without the
 * navigators a browser would show another address, and a reload would open that one.
 */
export function SignedInPage(page: Props) {
  const isReady = useIsReady();
  // Under another page the tabs wait too: which of them is the first depends on the account.
  const isTabsInFront = page.route.name === '(tabs)' && page.navigation.isFocused();
  return isReady || isTabsInFront ? <PageReads {...page} /> : <PageLoader />;
}

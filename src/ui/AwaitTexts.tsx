import type { ReactNode } from 'react';
import { useAllMessages, useI18n } from '@/i18n/i18n';
import { FullScreenLoader } from './FullScreenLoader';

/** Stands around a page before the sign-in that says more than the sign-in screen: only that one's texts are there. */
export function AwaitTexts({ children }: { children: ReactNode }) {
  const { t } = useI18n();
  return useAllMessages() ? children : <FullScreenLoader label={t('app.loading.workspace')} />;
}

import type { ReactNode } from 'react';
import { useAllMessages, useI18n } from '@/i18n/i18n';
import { FullScreenLoader } from './FullScreenLoader';

/** Wraps a page that people open before they sign in: only the texts of the sign-in screen are there yet. */
export function AwaitTexts({ children }: { children: ReactNode }) {
  const { t } = useI18n();
  return useAllMessages() ? children : <FullScreenLoader label={t('app.loading.workspace')} />;
}

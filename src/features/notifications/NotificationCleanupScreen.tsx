/*
 * Shows how many messages are read and lets the person clear them in one write. The count from a
 * single query feeds both the card and the footer, where it decides whether clearing is offered
 * and fills the confirmation text. A confirmed write marks the message queries as outdated and
 * leads back to the inbox.
 */
import { useQuery } from '@tanstack/react-query';
import { clearReadMessagesReliable } from '@/frame/api/messages/messageActions';
import { outdatedByMessage, readMessageCount } from '@/frame/api/messages/messages';
import { useI18n } from '@/i18n/i18n';
import { AppText } from '@/ui/AppText';
import { RecordActions } from '@/ui/RecordActions';
import { RecordScreen } from '@/ui/RecordScreen';
import { SurfaceCard } from '@/ui/SurfaceCard';
import { useGoBack } from '@/ui/useGoBack';
import { inbox } from './messageTexts';

export function NotificationCleanupScreen() {
  const { t } = useI18n();
  const back = useGoBack(inbox);

  // `useQuery` is called inside the JSX, which holds only as long as no return comes before it,
  // since hooks must run on every render. With a count of 0 the action isn't offered; with 3 it
  // is, and 3 appears in the confirmation.
  return (
    <RecordScreen
      title={t('settings.notification.cleanup.title')}
      parent={inbox}
      query={useQuery(readMessageCount())}
      footer={({ count }) => (
        <RecordActions
          record={['messages']}
          refresh={outdatedByMessage}
          actions={{
            'clear-read': {
              label: t('settings.notification.action.clearRead'),
              tone: 'danger',
              offered: count > 0,
              sheet: {
                title: t('settings.notification.action.clearRead'),
                description: t('settings.notification.cleanup.confirmDescription', { count }),
                confirmLabel: t('settings.notification.action.confirmClear'),
                tone: 'danger',
              },
              write: { run: clearReadMessagesReliable, leave: back },
            },
          }}
        />
      )}
    >
      {({ count }) => (
        <SurfaceCard>
          <AppText size="lg" weight="bold" role="heading">
            {t('settings.notification.cleanup.heading')}
          </AppText>
          <AppText color="secondary">{t('settings.notification.cleanup.currentCount', { count })}</AppText>
          <AppText color="secondary">{t('settings.notification.cleanup.scope')}</AppText>
        </SurfaceCard>
      )}
    </RecordScreen>
  );
}

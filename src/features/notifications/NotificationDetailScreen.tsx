/*
 * Shows one message and offers a single action that depends on its state: marking it as read while
 * it is unread, deleting it once it is read. Both writes outdate the same message queries. Marking
 * also patches the cached record, so the footer can switch to deletion at once, while deletion
 * goes through a confirmation sheet and then leaves for the inbox.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { markMessageReadReliable, removeMessageReliable } from '@/frame/api/messages/messageActions';
import { isMessageRead, messageDetail, outdatedByMessage } from '@/frame/api/messages/messages';
import { display } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { ActionBar } from '@/ui/ActionBar';
import { AppText } from '@/ui/AppText';
import { CardHead } from '@/ui/CardHead';
import { useRefusal } from '@/ui/PageScreen';
import { RecordScreen } from '@/ui/RecordScreen';
import { SurfaceCard } from '@/ui/SurfaceCard';
import { useGoBack } from '@/ui/useGoBack';
import { useWrite } from '@/ui/useWrite';
import { WriteSheet } from '@/ui/WriteSheet';
import { inbox, messageOrigin, ReadStatePill } from './messageTexts';

/** A message stays unread until the person says otherwise, and is deleted only after that. */
export function NotificationDetailScreen({ id }: { id: number }) {
  const { t } = useI18n();
  const back = useGoBack(inbox);
  const queryClient = useQueryClient();
  // An id that isn't above zero, NaN included, is refused here, and the refusal also keeps the
  // query below from running.
  const refusal = useRefusal([id > 0, 'settings.notification.detail.invalidId', 'address']);
  const failure = { title: t('settings.notification.error.actionFailed') };
  const reading = useWrite({
    name: ['message', id, 'read'],
    run: async () => {
      const { queued } = await markMessageReadReliable(id);
      // The cached record becomes read only when the write wasn't queued; a queued one leaves it
      // unread here, so deletion isn't offered on the strength of it. If nothing is cached, the
      // updater returns undefined and React Query stores nothing.
      if (!queued) queryClient.setQueryData(messageDetail(id).queryKey, (record) => record && { ...record, isRead: 1 });
    },
    about: [t('settings.notification.action.markRead')],
    refresh: outdatedByMessage,
    failure,
  });
  // Declared before the query, because the query's `enabled` reads `removal.running`.
  const removal = useWrite({
    name: ['message', id, 'remove'],
    run: () => removeMessageReliable(id),
    about: [t('settings.notification.action.delete')],
    refresh: outdatedByMessage,
    // Leaving is part of finishing the write, so the person doesn't stay on the page of a deleted
    // message.
    finish: () => ({ go: back }),
  });
  // A read after the deletion would walk through the whole inbox.
  const message = useQuery({ ...messageDetail(id), enabled: !refusal && !removal.running });

  return (
    <RecordScreen
      title={t('settings.notification.detail.title')}
      parent={inbox}
      refusal={refusal}
      query={message}
      notFound={t('settings.notification.error.notFound')}
      footer={(record) => (
        <>
          <ActionBar
            actions={[
              isMessageRead(record)
                ? {
                    id: 'delete',
                    label: t('settings.notification.action.delete'),
                    tone: 'danger',
                    onPress: removal.sheet.open,
                  }
                : {
                    id: 'read',
                    label: t('settings.notification.action.markRead'),
                    loading: reading.running,
                    // Marking starts directly, without a sheet to confirm it, whereas deletion
                    // merely opens its sheet and runs from there.
                    onPress: () => reading.start(''),
                  },
            ]}
          />
          <WriteSheet
            write={removal}
            title={t('settings.notification.action.delete')}
            description={t('settings.notification.confirm.deleteOne')}
            confirmLabel={t('settings.notification.action.confirmDelete')}
            tone="danger"
          />
        </>
      )}
    >
      {(record) => (
        <SurfaceCard>
          <CardHead
            large
            title={display(record.title)}
            lines={[messageOrigin(record, t)]}
            end={<ReadStatePill record={record} />}
          />
          <AppText>{display(record.content)}</AppText>
        </SurfaceCard>
      )}
    </RecordScreen>
  );
}

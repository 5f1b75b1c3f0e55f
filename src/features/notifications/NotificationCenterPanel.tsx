/*
 * Shows the messages of the account with filter tabs, pages and an unread count. The filter lives
 * in the route parameters and feeds the list query, so choosing a tab or page changes the
 * parameters and thereby the request. The unread count has a query of its own, because the list
 * holds just one page of what matches. Marking everything as read goes through `useWrite`, which
 * is also told which queries the change outdates.
 */
import { useQuery } from '@tanstack/react-query';
import { router } from 'expo-router';
import Bell from 'lucide/dist/esm/icons/bell.mjs';
import { markAllMessagesReadReliable } from '@/frame/api/messages/messageActions';
import { messageList, outdatedByMessage, unreadMessageCount, type MessageFilter } from '@/frame/api/messages/messages';
import { useI18n } from '@/i18n/i18n';
import { AppText } from '@/ui/AppText';
import { Button } from '@/ui/Button';
import { CardHead } from '@/ui/CardHead';
import { ask } from '@/ui/dialogs';
import { IconTile } from '@/ui/IconTile';
import { Metric } from '@/ui/Metric';
import { PagedList } from '@/ui/PagedList';
import { SectionHeader } from '@/ui/SectionHeader';
import { SurfaceCard } from '@/ui/SurfaceCard';
import { Colors } from '@/ui/theme';
import { UnderlineTabs } from '@/ui/UnderlineTabs';
import { choiceParam, pageParam, useRouteParams } from '@/ui/useRouteParams';
import { useWrite } from '@/ui/useWrite';
import { NotificationRow } from './NotificationRow';

/** All messages to the person who is signed in. */
export function NotificationCenterPanel() {
  const { t } = useI18n();
  // A status outside the three choices can't be relied on from an address, so `choiceParam` is
  // given "all" as the fallback.
  const [filter, setFilter] = useRouteParams<MessageFilter>({
    status: choiceParam(['all', 'unread', 'read'], 'all'),
    page: pageParam,
  });
  const messages = useQuery(messageList(filter));
  const unread = useQuery(unreadMessageCount());
  // A failed refetch leaves the earlier data in the query, so the error is checked first;
  // otherwise an old count would stay on show. While the count is loading it is 0 as well.
  const unreadCount = unread.isError ? 0 : (unread.data ?? 0);

  // `refresh` names what a message change makes stale, so that the list and the count needn't be
  // refetched by hand here.
  const markAllRead = useWrite({
    name: ['messages', 'mark-all-read'],
    run: markAllMessagesReadReliable,
    about: [t('settings.notification.action.markAllRead')],
    refresh: outdatedByMessage,
  });
  // The write can touch far more messages than the page shows, so it starts only after a yes; a
  // declined question changes nothing.
  const askToMarkAllRead = async () => {
    const confirmed = await ask({
      title: t('settings.notification.action.markAllRead'),
      message: t('settings.notification.confirm.markAllRead'),
      confirmLabel: t('settings.notification.action.confirm'),
    });
    if (confirmed) markAllRead.start('');
  };
  // The header has room for one action. With 5 unread it offers to mark them all as read; with 0,
  // which includes a count that is loading or failed, it offers to refetch the list. `void` drops
  // the promises, as `onPress` has no use for them.
  const header = unreadCount
    ? { action: t('settings.notification.action.markAllRead'), onPress: () => void askToMarkAllRead() }
    : { action: t('settings.notification.action.refresh'), onPress: () => void messages.refetch() };

  // The same count feeds the metric and the unread tab, so the two can't disagree.
  return (
    <>
      <SectionHeader title={t('settings.tile.notifications')} {...header} />
      <SurfaceCard>
        <CardHead
          start={<IconTile Icon={Bell} fill={Colors.light.accentSoft} />}
          title={t('settings.notification.center.accountMessages')}
          end={<Metric label={t('settings.notification.status.unread')} value={String(unreadCount)} color="accent" />}
        />
        <AppText size="sm" color="secondary">
          {t('settings.notification.center.description')}
        </AppText>
      </SurfaceCard>
      <UnderlineTabs
        options={[
          { value: 'all', label: t('settings.notification.filter.all') },
          { value: 'unread', label: t('settings.notification.status.unread'), count: unreadCount },
          { value: 'read', label: t('settings.notification.status.read') },
        ]}
        value={filter.status}
        onChange={(status) => setFilter({ status })}
      />
      <PagedList
        query={messages}
        page={filter.page}
        onPage={(page) => setFilter({ page })}
        empty={t('settings.notification.empty.noMatching')}
        keyOf={({ id }) => id}
      >
        {(record) => <NotificationRow record={record} />}
      </PagedList>
      <Button tone="secondary" onPress={() => router.push('/(app)/settings/notifications/cleanup')}>
        {t('settings.notification.action.manageRead')}
      </Button>
    </>
  );
}

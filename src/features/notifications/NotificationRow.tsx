/*
 * Draws one message of the list as a card, with its origin, its state and at most two lines of its
 * content. An unread message stands out by a dot, a tinted card and the pill.
 */
import { StyleSheet, View } from 'react-native';
import { isMessageRead, type MessageRecord } from '@/frame/api/messages/messages';
import { positiveId } from '@/frame/positiveId';
import { display } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { AppText } from '@/ui/AppText';
import { CardHead } from '@/ui/CardHead';
import { PressableCard } from '@/ui/PressableCard';
import { Colors, Radius } from '@/ui/theme';
import { messageOrigin, ReadStatePill } from './messageTexts';

export function NotificationRow({ record }: { record: MessageRecord }) {
  const { t } = useI18n();
  // A record without a usable id is still shown, but gets no `detail` and so can't be opened.
  const id = positiveId(record);
  const isRead = isMessageRead(record);
  return (
    <PressableCard
      detail={id ? { pathname: '/(app)/settings/notification/[id]', params: { id } } : undefined}
      style={!isRead && styles.unread}
    >
      <CardHead
        start={isRead ? undefined : <View style={styles.dot} />}
        title={display(record.title)}
        lines={[messageOrigin(record, t)]}
        end={<ReadStatePill record={record} />}
      />
      <AppText size="sm" color="secondary" numberOfLines={2}>
        {display(record.content)}
      </AppText>
    </PressableCard>
  );
}

/**
 * The suffix 66 is the alpha of an eight-digit hex colour, 102 of 255 or 40 percent, so
 * `accentSoft` has to be a six-digit hex value.
 */
const styles = StyleSheet.create({
  // Half as strong as the word on it.
  unread: { borderColor: Colors.light.accent, backgroundColor: `${Colors.light.accentSoft}66` },
  dot: { width: 8, height: 8, marginTop: 6, borderRadius: Radius.full, backgroundColor: Colors.light.accent },
});

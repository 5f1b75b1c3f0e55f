import Building from 'lucide/dist/esm/icons/building.mjs';
import Clock from 'lucide/dist/esm/icons/clock.mjs';
import Phone from 'lucide/dist/esm/icons/phone.mjs';
import User from 'lucide/dist/esm/icons/user.mjs';
import { StyleSheet, View } from 'react-native';
import type { OrderQueueRow } from '@/frame/api/orders/orders';
import { useI18n } from '@/i18n/i18n';
import { AppText } from '@/ui/AppText';
import { InfoLine } from '@/ui/InfoLine';
import { InlineRow } from '@/ui/InlineRow';
import { Colors, Radius, Spacing } from '@/ui/theme';
import {
  orderCardQueues,
  orderCardTexts,
  previewLinesOf,
  statusLabelOf,
  statusOf,
  type OrderCardQueue,
} from './orderCardTexts';
import { OrderStatusChip, OrderStatusIcon } from './OrderStatusChip';
import { ProductPreviewStrip } from './ProductPreviewStrip';
import { QueueCard } from './QueueCard';

/** An order, an exception, a receipt difference or a return in its queue. */
export function OrderCard({ mode, record }: { mode: OrderCardQueue; record: OrderQueueRow }) {
  const { t } = useI18n();
  const queue = orderCardQueues[mode];
  const id = queue.idOf(record);
  const status = statusOf(record);
  const texts = orderCardTexts(record, t);

  return (
    <QueueCard detail={id ? { pathname: queue.detail, params: { id } } : undefined} detailLabel={t(queue.detailLabel)}>
      <View style={styles.row}>
        <OrderStatusIcon status={status} />
        <AppText size="sm" weight="bold" numberOfLines={1} style={styles.grow}>
          {texts.number}
        </AppText>
        <OrderStatusChip label={statusLabelOf(mode, record, t)} status={status} />
      </View>
      <View style={styles.info}>
        <InfoLine Icon={Building} text={texts.warehouse} />
        <View style={styles.row}>
          <InfoLine Icon={User} text={texts.party} style={styles.grow} />
          <InfoLine Icon={Phone} text={texts.phone} />
        </View>
        <InfoLine Icon={Clock} text={texts.updated} />
      </View>
      <View style={styles.products}>
        <InlineRow>
          <AppText weight="bold">{texts.amount}</AppText>
          <AppText size="xs" color="secondary" align="right" style={styles.count}>
            {texts.count}
          </AppText>
        </InlineRow>
        <ProductPreviewStrip items={previewLinesOf(record)} />
      </View>
    </QueueCard>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: Spacing.two },
  grow: { flex: 1 },
  info: { gap: Spacing.one },
  products: {
    gap: Spacing.two,
    padding: Spacing.three,
    borderRadius: Radius.md,
    backgroundColor: Colors.light.background,
  },
  count: { flexShrink: 1 },
});

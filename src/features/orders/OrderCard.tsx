import Building from 'lucide/dist/esm/icons/building.mjs';
import Check from 'lucide/dist/esm/icons/check.mjs';
import ClipboardList from 'lucide/dist/esm/icons/clipboard-list.mjs';
import Clock from 'lucide/dist/esm/icons/clock.mjs';
import Phone from 'lucide/dist/esm/icons/phone.mjs';
import Truck from 'lucide/dist/esm/icons/truck.mjs';
import User from 'lucide/dist/esm/icons/user.mjs';
import { StyleSheet, View } from 'react-native';
import type { OrderQueueRow } from '@/frame/api/orders/orders';
import { entryOf } from '@/frame/codes';
import { useI18n } from '@/i18n/i18n';
import { AppText } from '@/ui/AppText';
import { CardHead } from '@/ui/CardHead';
import type { IconShape } from '@/ui/IconDrawing';
import { IconTile } from '@/ui/IconTile';
import { InfoLine } from '@/ui/InfoLine';
import { InlineRow } from '@/ui/InlineRow';
import { InsetPanel } from '@/ui/InsetPanel';
import { Pill, type PillTone } from '@/ui/Pill';
import { RecordCard } from '@/ui/RecordCard';
import { Colors, Spacing, white, widthForText } from '@/ui/theme';
import {
  orderCardQueues,
  orderCardTexts,
  previewLinesOf,
  statusLabelOf,
  statusOf,
  type OrderCardQueue,
} from './orderCardTexts';
import { ProductPreviewStrip } from './ProductPreviewStrip';

type Look = { tone: PillTone; Icon: IconShape; fill: string };

const done: Look = { tone: 'success', Icon: Check, fill: '#16A34A' };
const onTheWay: Look = { tone: 'accent', Icon: Truck, fill: Colors.light.accent };
const open: Look = { tone: 'warning', Icon: ClipboardList, fill: Colors.light.accent };

const looks: Record<string, Look> = {
  completed: done,
  received: done,
  paid: done,
  shipped: onTheWay,
  delivering: onTheWay,
  confirmed: { ...open, tone: 'accent' },
};

/** An order, an exception, a receipt difference or a return in its queue. */
export function OrderCard({ mode, record }: { mode: OrderCardQueue; record: OrderQueueRow }) {
  const { t } = useI18n();
  const queue = orderCardQueues[mode];
  const id = queue.idOf(record);
  const look = entryOf(looks, statusOf(record).toLowerCase()) ?? open;
  const texts = orderCardTexts(record, t);

  return (
    <RecordCard detail={id ? { pathname: queue.detail, params: { id } } : undefined} detailLabel={t(queue.detailLabel)}>
      <CardHead
        start={<IconTile small Icon={look.Icon} color={white} fill={look.fill} />}
        title={texts.number}
        end={<Pill tone={look.tone} label={statusLabelOf(mode, record, t)} />}
      />
      <View style={styles.info}>
        <InfoLine Icon={Building} text={texts.warehouse} />
        <View style={styles.row}>
          <InfoLine Icon={User} text={texts.party} style={[styles.grow, { flexBasis: widthForText(120) }]} />
          <InfoLine Icon={Phone} text={texts.phone} />
        </View>
        <InfoLine Icon={Clock} text={texts.updated} />
      </View>
      <InsetPanel>
        <InlineRow>
          <AppText weight="bold">{texts.amount}</AppText>
          <AppText size="xs" color="secondary">
            {texts.count}
          </AppText>
        </InlineRow>
        <ProductPreviewStrip items={previewLinesOf(record)} />
      </InsetPanel>
    </RecordCard>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: Spacing.two, rowGap: Spacing.one },
  grow: { flexGrow: 1, flexShrink: 1 },
  info: { gap: Spacing.one },
});

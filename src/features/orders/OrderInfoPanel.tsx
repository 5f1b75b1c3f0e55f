import CalendarDays from 'lucide/dist/esm/icons/calendar-days.mjs';
import House from 'lucide/dist/esm/icons/house.mjs';
import MapPin from 'lucide/dist/esm/icons/map-pin.mjs';
import ReceiptText from 'lucide/dist/esm/icons/receipt-text.mjs';
import UserRound from 'lucide/dist/esm/icons/user-round.mjs';
import WalletCards from 'lucide/dist/esm/icons/wallet-cards.mjs';
import { StyleSheet, View } from 'react-native';
import type { OrderRecord } from '@/frame/api/orders/orders';
import { display, formatDate, money } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { AppText, type TextColor } from '@/ui/AppText';
import { DetailPanel } from '@/ui/DetailPanel';
import { IconDrawing, type IconShape } from '@/ui/IconDrawing';
import { Colors, Radius, Spacing } from '@/ui/theme';
import {
  contactOf,
  isPrinted,
  outboundStatusLabel,
  outboundStatusTone,
  payStatusLabel,
  payStatusTone,
  printLabel,
  settlementMethodLabel,
} from './orderRecord';
import { StatusChip } from './StatusPill';

export function OrderInfoPanel({ order }: { order: OrderRecord }) {
  const { t } = useI18n();
  return (
    <DetailPanel Icon={ReceiptText} title={t('details.order.section.info')}>
      <View style={styles.row}>
        <OrderInfoMetric
          label={t('details.order.field.totalAmount')}
          value={money(order.totalAmount)}
          valueTone="accent"
        />
        <OrderInfoMetric
          label={t('details.order.field.unpaidAmount')}
          value={money(order.unpaidAmount)}
          valueTone={Number(order.unpaidAmount ?? 0) > 0 ? 'accent' : 'success'}
        />
      </View>
      <View style={styles.row}>
        <StatusChip label={outboundStatusLabel(order, t)} tone={outboundStatusTone(order)} />
        <StatusChip label={payStatusLabel(order, t)} tone={payStatusTone(order)} />
        <StatusChip label={printLabel(order, t)} tone={isPrinted(order) ? 'success' : 'accent'} />
      </View>
      <View style={styles.block}>
        <InfoLine
          Icon={CalendarDays}
          label={t('details.order.field.deliveryDate')}
          value={formatDate(order.deliveryDate)}
        />
        <InfoLine Icon={House} label={t('details.field.warehouse')} value={display(order.warehouseName)} />
        <InfoLine
          Icon={WalletCards}
          label={t('details.order.field.settlement')}
          value={settlementMethodLabel(order.settlementMethod, t)}
        />
      </View>
      <View style={styles.block}>
        <InfoLine Icon={UserRound} label={t('details.order.field.contact')} value={contactOf(order)} />
        <InfoLine
          Icon={MapPin}
          label={t('details.delivery.field.address')}
          value={display(order.deliveryAddress)}
          valueLines={3}
        />
      </View>
    </DetailPanel>
  );
}

function OrderInfoMetric({ label, value, valueTone }: { label: string; value: string; valueTone: TextColor }) {
  return (
    <View style={styles.metric}>
      <AppText size="sm" weight="medium" color="secondary" numberOfLines={1}>
        {label}
      </AppText>
      <AppText size="xl" weight="bold" color={valueTone} numberOfLines={1} style={styles.figures}>
        {value}
      </AppText>
    </View>
  );
}

type InfoLineProps = { Icon: IconShape; label: string; value: string; valueLines?: number };

function InfoLine({ Icon, label, value, valueLines = 2 }: InfoLineProps) {
  return (
    <View style={styles.line}>
      <View style={styles.tile}>
        <IconDrawing of={Icon} color={Colors.light.textSecondary} size={18} />
      </View>
      <View style={styles.lineTexts}>
        <AppText size="xs" color="tertiary" numberOfLines={1}>
          {label}
        </AppText>
        <AppText size="sm" weight="semibold" numberOfLines={valueLines}>
          {value}
        </AppText>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: Spacing.two },
  // Side by side while both amounts have the room for it.
  metric: {
    flexGrow: 1,
    minWidth: '45%',
    gap: Spacing.one,
    padding: Spacing.three,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: Colors.light.border,
    borderRadius: Radius.md,
  },
  figures: { fontVariant: ['tabular-nums'] },
  block: {
    gap: Spacing.three,
    padding: Spacing.three,
    borderRadius: Radius.md,
    backgroundColor: Colors.light.background,
  },
  line: { flexDirection: 'row', alignItems: 'center', gap: Spacing.three },
  tile: {
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.sm,
    backgroundColor: Colors.light.backgroundSelected,
  },
  lineTexts: { flex: 1 },
});

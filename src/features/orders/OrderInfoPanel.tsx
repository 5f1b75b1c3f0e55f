import CalendarDays from 'lucide/dist/esm/icons/calendar-days.mjs';
import House from 'lucide/dist/esm/icons/house.mjs';
import MapPin from 'lucide/dist/esm/icons/map-pin.mjs';
import ReceiptText from 'lucide/dist/esm/icons/receipt-text.mjs';
import UserRound from 'lucide/dist/esm/icons/user-round.mjs';
import WalletCards from 'lucide/dist/esm/icons/wallet-cards.mjs';
import { StyleSheet, View } from 'react-native';
import type { OrderRecord } from '@/frame/api/orders/orders';
import { isYes } from '@/frame/codes';
import { display, formatDate, money } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { DetailPanel } from '@/ui/DetailPanel';
import type { IconShape } from '@/ui/IconDrawing';
import { IconTile } from '@/ui/IconTile';
import { InsetPanel } from '@/ui/InsetPanel';
import { LabelledValue } from '@/ui/LabelledValue';
import { Metric, Metrics } from '@/ui/Metric';
import { Pill } from '@/ui/Pill';
import { Colors, Spacing } from '@/ui/theme';
import {
  contactOf,
  outboundStatusLabel,
  outboundStatusTone,
  payStatusLabel,
  payStatusTone,
  printLabel,
  settlementMethodLabel,
} from './orderRecord';

export function OrderInfoPanel({ order }: { order: OrderRecord }) {
  const { t } = useI18n();
  return (
    <DetailPanel Icon={ReceiptText} title={t('details.order.section.info')}>
      <Metrics>
        <Metric large label={t('details.order.field.totalAmount')} value={money(order.totalAmount)} color="accent" />
        <Metric
          large
          label={t('details.order.field.unpaidAmount')}
          value={money(order.unpaidAmount)}
          color={Number(order.unpaidAmount ?? 0) > 0 ? 'accent' : 'success'}
        />
      </Metrics>
      <View style={styles.states}>
        <Pill label={outboundStatusLabel(order, t)} tone={outboundStatusTone(order)} />
        <Pill label={payStatusLabel(order, t)} tone={payStatusTone(order)} />
        <Pill label={printLabel(order, t)} tone={isYes(order.isPrinted) ? 'success' : 'accent'} />
      </View>
      <InsetPanel style={styles.facts}>
        <IconFact
          Icon={CalendarDays}
          label={t('details.order.field.deliveryDate')}
          value={formatDate(order.deliveryDate)}
        />
        <IconFact Icon={House} label={t('details.field.warehouse')} value={display(order.warehouseName)} />
        <IconFact
          Icon={WalletCards}
          label={t('details.order.field.settlement')}
          value={settlementMethodLabel(order.settlementMethod, t)}
        />
      </InsetPanel>
      <InsetPanel style={styles.facts}>
        <IconFact Icon={UserRound} label={t('details.order.field.contact')} value={contactOf(order)} />
        <IconFact Icon={MapPin} label={t('details.delivery.field.address')} value={display(order.deliveryAddress)} />
      </InsetPanel>
    </DetailPanel>
  );
}

function IconFact({ Icon, label, value }: { Icon: IconShape; label: string; value: string }) {
  return (
    <View style={styles.fact}>
      <IconTile small Icon={Icon} color={Colors.light.textSecondary} fill={Colors.light.backgroundSelected} />
      <LabelledValue label={label} value={value} style={styles.texts} />
    </View>
  );
}

const styles = StyleSheet.create({
  states: { flexDirection: 'row', flexWrap: 'wrap', gap: Spacing.two },
  facts: { gap: Spacing.three },
  fact: { flexDirection: 'row', alignItems: 'center', gap: Spacing.three },
  texts: { flex: 1 },
});

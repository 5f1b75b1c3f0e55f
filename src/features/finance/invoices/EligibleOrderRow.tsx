import { StyleSheet, View } from 'react-native';
import type { InvoiceOrderRecord } from '@/frame/api/finance/invoices';
import { firstPresent } from '@/frame/firstPresent';
import { display, formatDateTime, money } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { AppText } from '@/ui/AppText';
import { CardHead } from '@/ui/CardHead';
import { ChoiceCard } from '@/ui/ChoiceCard';

type Props = { active: boolean; record: InvoiceOrderRecord; onPress: () => void };

/** An order that the invoice may take, chosen by a press. */
export function EligibleOrderRow({ active, record, onPress }: Props) {
  const { t } = useI18n();
  return (
    <ChoiceCard role="checkbox" checked={active} onPress={onPress}>
      <CardHead
        title={display(record.orderNo)}
        lines={[`${display(record.customerName)} · ${formatDateTime(record.completedAt)}`]}
        end={
          <View style={styles.end}>
            <AppText weight="bold" style={styles.amount}>
              {money(firstPresent(record, 'invoiceAmount', 'orderAmount'))}
            </AppText>
            <AppText size="xs" weight="semibold" color={active ? 'accent' : 'secondary'}>
              {t(active ? 'finance.invoice.action.selected' : 'finance.invoice.action.select')}
            </AppText>
          </View>
        }
      />
    </ChoiceCard>
  );
}

const styles = StyleSheet.create({
  end: { alignItems: 'flex-end' },
  amount: { fontVariant: ['tabular-nums'] },
});

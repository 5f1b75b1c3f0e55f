import ChevronRight from 'lucide/dist/esm/icons/chevron-right.mjs';
import { StyleSheet, View } from 'react-native';
import { financeApi } from '@/frame/api/finance/calls';
import type { CustomerCapitalRecord } from '@/frame/api/finance/customerCapitals';
import { numberOrZero } from '@/frame/numbers';
import { positiveId } from '@/frame/positiveId';
import { whenBuilt } from '@/frame/routes';
import { display, money } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { AppText } from '@/ui/AppText';
import { CardHead } from '@/ui/CardHead';
import { IconDrawing } from '@/ui/IconDrawing';
import { PressableCard } from '@/ui/PressableCard';
import { Colors, Spacing } from '@/ui/theme';
import type { FinanceListDefinition } from '../financeList';

/** What each customer has with the company, and what it owes. */
export const customerCapitals: FinanceListDefinition<CustomerCapitalRecord> = {
  key: 'customer-capitals',
  title: 'finance.customerCapital.title.list',
  empty: 'finance.customerCapital.empty.records',
  placeholder: 'finance.customerCapital.placeholder.searchCustomer',
  request: ({ keyword }, paging) => financeApi.customerCapitals({ ...paging, customerName: keyword.trim() }),
  keyOf: (record) => record.customerId,
  card: (record) => <CustomerCapitalCard record={record} />,
};

function CustomerCapitalCard({ record }: { record: CustomerCapitalRecord }) {
  const { t } = useI18n();
  const id = positiveId(record.customerId);
  const debt = `${t('finance.customerCapital.field.debt')} ${money(record.debtAmount)}`;
  const limit = `${t('finance.customerCapital.field.creditLimit')} ${money(record.creditLimit)}`;
  const days = `${t('finance.customerCapital.field.debtDays')} ${display(record.debtDays, '0')}`;
  return (
    <PressableCard detail={id ? whenBuilt('/(app)/finance/customer-capitals/[id]', { id }) : undefined}>
      <CardHead
        title={display(record.customerName)}
        lines={[`${display(record.customerCode)} · ${display(record.phone)}`, `${limit} · ${days}`]}
        end={
          <View style={styles.end}>
            <AppText weight="bold" style={styles.amount}>
              {money(record.balance)}
            </AppText>
            <AppText size="xs" color={numberOrZero(record.debtAmount) > 0 ? 'danger' : 'secondary'}>
              {debt}
            </AppText>
            {id ? <IconDrawing of={ChevronRight} color={Colors.light.textTertiary} size={18} /> : null}
          </View>
        }
      />
    </PressableCard>
  );
}

const styles = StyleSheet.create({
  end: { alignItems: 'flex-end', gap: Spacing.one },
  amount: { fontVariant: ['tabular-nums'] },
});

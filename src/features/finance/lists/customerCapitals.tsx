/*
 * Lists customers with their balance, debt and credit terms, without a range of days. Search text
 * and paging go into the request, and a record is drawn as a card that sets the shared money lines
 * beside a chevron. One optional detail target decides both where the card leads and whether the
 * chevron is drawn.
 */
import type { Href } from 'expo-router';
import ChevronRight from 'lucide/dist/esm/icons/chevron-right.mjs';
import { StyleSheet, View } from 'react-native';
import { financeApi } from '@/frame/api/finance/calls';
import type { CustomerCapitalRecord } from '@/frame/api/finance/customerCapitals';
import { numberOrZero } from '@/frame/numbers';
import { positiveId } from '@/frame/positiveId';
import { display, joined, money } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { AppText } from '@/ui/AppText';
import { IconDrawing } from '@/ui/IconDrawing';
import { MoneyLines } from '@/ui/MoneyCard';
import { PressableCard } from '@/ui/PressableCard';
import { Colors, Spacing } from '@/ui/theme';
import type { FinanceListDefinition } from '../listDefinition';

/** What each customer has with the company, and what it owes. */
export const customerCapitals: FinanceListDefinition<CustomerCapitalRecord> = {
  key: 'customer-capitals',
  title: 'finance.customerCapital.title.list',
  empty: 'finance.customerCapital.empty.records',
  placeholder: 'finance.customerCapital.placeholder.searchCustomer',
  // The search text goes out as `customerName`, not as a general keyword.
  request: ({ keyword }, paging) => financeApi.customerCapitals({ ...paging, customerName: keyword.trim() }),
  keyOf: (record) => record.customerId,
  card: (record) => <CustomerCapitalCard record={record} />,
};

function CustomerCapitalCard({ record }: { record: CustomerCapitalRecord }) {
  const { t } = useI18n();
  const id = positiveId(record.customerId);
  // The annotation keeps `pathname` from widening to a plain string. Without a usable id this
  // stays undefined, and the chevron below is left out with it.
  const detail: Href | undefined = id
    ? { pathname: '/(app)/finance/customer-capitals/[id]', params: { id } }
    : undefined;
  const limit = `${t('finance.customerCapital.field.creditLimit')} ${money(record.creditLimit)}`;
  // The fallback makes missing debt days read as 0.
  const days = `${t('finance.customerCapital.field.debtDays')} ${display(record.debtDays, '0')}`;
  return (
    <PressableCard detail={detail}>
      <View style={styles.card}>
        <View style={styles.record}>
          <MoneyLines
            title={display(record.customerName)}
            lines={[joined(record.customerCode, record.phone), joined(limit, days)]}
            amount={money(record.balance)}
            below={
              <AppText size="xs" color={numberOrZero(record.debtAmount) > 0 ? 'danger' : 'secondary'}>
                {`${t('finance.customerCapital.field.debt')} ${money(record.debtAmount)}`}
              </AppText>
            }
          />
        </View>
        {detail ? <IconDrawing of={ChevronRight} color={Colors.light.textTertiary} size={18} /> : null}
      </View>
    </PressableCard>
  );
}

/**
 * `flex: 1` gives the record the width that the chevron leaves, which keeps the chevron at the
 * right edge whatever the length of the name.
 */
const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: Spacing.two },
  record: { flex: 1 },
});

import type { Href } from 'expo-router';
import { useQuery } from '@tanstack/react-query';
import { useCanAccess } from '@/frame/access';
import {
  customerCapitalTrades,
  customerWallet,
  type CustomerCapitalTradeRecord,
} from '@/frame/api/finance/customerCapitals';
import { firstPresent } from '@/frame/firstPresent';
import { numberOrZero } from '@/frame/numbers';
import { Permissions } from '@/frame/permissions';
import { display, formatDateTime, money } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { AppText } from '@/ui/AppText';
import { FactsCard } from '@/ui/FactsCard';
import { HeroCard } from '@/ui/HeroCard';
import { Metric, Metrics } from '@/ui/Metric';
import { MoneyCard } from '@/ui/MoneyCard';
import { PagedList } from '@/ui/PagedList';
import { PageScreen, useRefusal } from '@/ui/PageScreen';
import { loadStateOf, QueryState } from '@/ui/QueryState';
import { RecordActions } from '@/ui/RecordActions';
import { SectionHeader } from '@/ui/SectionHeader';
import { refetchAll } from '@/ui/settlesOffline';
import { StatusBadge } from '@/ui/StatusBadge';
import { pageParam, useRouteParams } from '@/ui/useRouteParams';

/** What one customer has with the company, and how it came about. */
export function CustomerCapitalDetailScreen({ customerId }: { customerId: number }) {
  const { t } = useI18n();
  const canView = useCanAccess([Permissions.financeCustomerCapitalView]);
  const [{ page }, choose] = useRouteParams({ page: pageParam });
  const enabled = canView && customerId > 0;
  const wallet = useQuery({ ...customerWallet(customerId), enabled });
  const trades = useQuery({ ...customerCapitalTrades(customerId, page), enabled });
  const capital = wallet.data ?? {};
  const adjustment = (action: 'deduct' | 'recharge'): Href | undefined =>
    customerId > 0
      ? { pathname: '/(app)/finance/customer-capitals/[id]/[action]', params: { id: customerId, action } }
      : undefined;

  return (
    <PageScreen
      title={t('finance.customerCapital.title.detail')}
      parent="/(app)/finance/customer-capitals"
      refusal={useRefusal([canView, 'finance.customerCapital.permission.view'])}
      partParameters={['page']}
      onRefresh={() => refetchAll(wallet, trades)}
      footer={
        <RecordActions
          record={['customer-capital', customerId]}
          actions={{
            deduct: {
              label: t('finance.customerCapital.action.deduct'),
              tone: 'danger',
              right: Permissions.financeCustomerCapitalDeduct,
              href: adjustment('deduct'),
            },
            recharge: {
              label: t('finance.customerCapital.action.recharge'),
              tone: 'primary',
              right: Permissions.financeCustomerCapitalRecharge,
              href: adjustment('recharge'),
            },
          }}
        />
      }
    >
      <QueryState {...loadStateOf(wallet, ...(trades.isError ? [trades] : []))}>
        <HeroCard
          label={t('finance.customerCapital.field.customer')}
          value={display(firstPresent(capital, 'customerName', 'name'))}
        >
          <Metrics>
            <Metric
              label={t('finance.customerCapital.field.balance')}
              value={money(firstPresent(capital, 'balance', 'balanceAmount'))}
            />
            <Metric label={t('finance.customerCapital.field.debt')} value={money(capital.debtAmount)} />
            <Metric label={t('finance.customerCapital.field.creditLimit')} value={money(capital.creditLimit)} />
          </Metrics>
        </HeroCard>
        <FactsCard
          facts={[
            [t('finance.customerCapital.field.customerCode'), display(firstPresent(capital, 'customerCode', 'code'))],
            [t('finance.customerCapital.field.phone'), display(firstPresent(capital, 'phone', 'customerPhone'))],
            [t('finance.customerCapital.field.debtDays'), display(capital.debtDays, '0')],
            [t('finance.customerCapital.field.unsettledCod'), money(capital.unsettledCodAmount)],
          ]}
        />
        <SectionHeader title={t('finance.customerCapital.title.recentTransactions')} />
        {loadStateOf(trades).loading ? (
          <AppText size="sm" color="secondary" align="center">
            {t('finance.customerCapital.loading.transactions')}
          </AppText>
        ) : (
          <PagedList
            query={trades}
            page={page}
            onPage={(next) => choose({ page: next })}
            empty={t('finance.customerCapital.empty.transactions')}
            keyOf={(record) => record.id}
          >
            {(record) => <TransactionCard record={record} />}
          </PagedList>
        )}
      </QueryState>
    </PageScreen>
  );
}

function TransactionCard({ record }: { record: CustomerCapitalTradeRecord }) {
  return (
    <MoneyCard
      title={display(firstPresent(record, 'typeText', 'typeName', 'type'))}
      lines={[formatDateTime(firstPresent(record, 'createdAt', 'tradeTime')), display(record.remark, '')]}
      amount={money(record.amount)}
      color={numberOrZero(record.amount) < 0 ? 'danger' : 'success'}
      below={<StatusBadge status={record.status} label={record.statusName} />}
    />
  );
}

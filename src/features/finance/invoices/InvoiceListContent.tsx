import { useQuery } from '@tanstack/react-query';
import { router } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useCanAccess } from '@/frame/access';
import { invoiceApi } from '@/frame/api/finance/calls';
import { figuresOf } from '@/frame/api/finance/figures';
import type { InvoiceRequestRecord } from '@/frame/api/finance/invoices';
import { Permissions } from '@/frame/permissions';
import { display, money, totalOf } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { Button } from '@/ui/Button';
import { NoPermissionState } from '@/ui/EmptyState';
import { InlineRow } from '@/ui/InlineRow';
import { SearchFilterBar } from '@/ui/SearchFilterBar';
import { UnderlineTabs } from '@/ui/UnderlineTabs';
import { choiceParam, pageParam, textParam, useRouteParams } from '@/ui/useRouteParams';
import { listPage, WorkList, type ListDefinition } from '@/ui/WorkList';
import { Hero } from '../FinanceList';
import { InvoiceListRow } from './InvoiceListRow';

const statuses = ['processing', 'issued', 'voided', 'all'] as const;

type InvoiceFilter = { status: (typeof statuses)[number]; keyword: string; page: number };

const invoiceRequests: Omit<ListDefinition<InvoiceRequestRecord, InvoiceFilter>, 'view'> = {
  title: 'finance.invoice.section.list',
  empty: 'finance.invoice.empty.noRequests',
  request: ({ keyword, status }, paging) =>
    invoiceApi.list({ ...paging, customerName: keyword.trim(), status: status === 'all' ? undefined : status }),
  keyOf: (record) => record.id,
  card: (record) => <InvoiceListRow record={record} />,
};

/** The requests for invoices. An account that may only create them gets the button, but no list. */
export function InvoiceListContent({ showCreateAction = false }: { showCreateAction?: boolean }) {
  const { t } = useI18n();
  const canView = useCanAccess([Permissions.invoiceView]);
  const canCreate = useCanAccess([Permissions.invoiceCreate]);
  const [filter, setFilter] = useRouteParams<InvoiceFilter>({
    status: choiceParam(statuses, 'processing'),
    keyword: textParam,
    page: pageParam,
  });
  const [typed, setTyped] = useState(filter.keyword);
  const requests = useQuery({
    ...listPage(['finance', 'invoice-requests'], invoiceRequests, filter),
    enabled: canView,
  });
  const { invoiceAmount, requestCount, orderCount } = figuresOf(requests.data);

  return (
    <>
      {canCreate && showCreateAction ? (
        <Button size="sm" style={styles.end} onPress={() => router.push('/(app)/finance/invoices/create')}>
          {t('finance.invoice.action.create')}
        </Button>
      ) : null}
      {canView ? (
        <>
          <InlineRow>
            <View style={styles.search}>
              <SearchFilterBar
                placeholder={t('finance.invoice.placeholder.searchCustomer')}
                value={typed}
                onChangeText={setTyped}
              />
            </View>
            <Button tone="ghost" size="sm" onPress={() => setFilter({ keyword: typed.trim() })}>
              {t('finance.invoice.action.applySearch')}
            </Button>
          </InlineRow>
          <UnderlineTabs
            options={statuses.map((value) => ({ value, label: t(`finance.invoice.status.${value}`) }))}
            value={filter.status}
            onChange={(status) => setFilter({ status })}
          />
          <Hero
            label="finance.invoice.hero.filteredAmount"
            value={money(invoiceAmount)}
            metrics={[
              ['finance.invoice.field.requests', display(requestCount ?? totalOf(requests.data), '0')],
              ['finance.invoice.field.orders', display(orderCount, '0')],
            ]}
          />
          <WorkList list={invoiceRequests} query={requests} page={filter.page} onPage={(page) => setFilter({ page })} />
        </>
      ) : (
        <NoPermissionState description={t('finance.invoice.permission.listView')} />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  end: { alignSelf: 'flex-end' },
  search: { flexGrow: 1, flexBasis: 180 },
});

import { useQuery } from '@tanstack/react-query';
import { router } from 'expo-router';
import ReceiptText from 'lucide/dist/esm/icons/receipt-text.mjs';
import { Fragment, useRef, useState } from 'react';
import type { View } from 'react-native';
import { useCanAccess } from '@/frame/access';
import { invoiceApi } from '@/frame/api/finance/calls';
import { invoiceRequestOf, outdatedByInvoice, type InvoiceOrderRecord } from '@/frame/api/finance/invoices';
import { Permissions } from '@/frame/permissions';
import { positiveId } from '@/frame/positiveId';
import { asArray, money } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { AfterLists } from '@/ui/AfterLists';
import { CardHead } from '@/ui/CardHead';
import { DetailActionBar } from '@/ui/DetailActionBar';
import { notify } from '@/ui/dialogs';
import { IconTile } from '@/ui/IconTile';
import { OnwardButton } from '@/ui/OnwardButton';
import { PagedList } from '@/ui/PagedList';
import { PageScreen, useRefusal } from '@/ui/PageScreen';
import { SearchFilterBar } from '@/ui/SearchFilterBar';
import { SectionHeader } from '@/ui/SectionHeader';
import { SentFields } from '@/ui/SentFields';
import { SubmitStep } from '@/ui/SubmitBar';
import { SurfaceCard } from '@/ui/SurfaceCard';
import { TextField } from '@/ui/TextField';
import { useForm } from '@/ui/useForm';
import { listPage } from '@/ui/WorkList';
import { EligibleOrderRow } from './EligibleOrderRow';
import { canJoin, emptyInvoice, invoiceRequest, invoiceTotal, isInvoiceBegun, toggled } from './invoiceRules';

const eligibleOrders = {
  request: ({ keyword }: { keyword: string; page: number }, paging: object) =>
    invoiceApi.eligibleOrders({ ...paging, customerName: keyword.trim() }),
};

const information = ['invoiceTitle', 'taxNo', 'bankAccountName', 'bankAccountNo', 'remark'] as const;

/** Asks for one invoice over several orders of a customer. */
export function InvoiceCreateScreen() {
  const { t } = useI18n();
  const refusal = useRefusal([useCanAccess([Permissions.invoiceCreate]), 'finance.invoice.permission.create']);
  const [filter, setFilter] = useState({ keyword: '', page: 1 });
  const eligible = useQuery({
    ...listPage(['finance', 'invoice-eligible-orders'], eligibleOrders, filter),
    enabled: !refusal,
  });

  const form = useForm({
    filled: emptyInvoice,
    begun: isInvoiceBegun,
    question: (values) => ({
      title: t('finance.invoice.confirm.createTitle'),
      message: t('finance.invoice.confirm.createDescription', {
        orders: values.orders.size,
        amount: money(invoiceTotal(values)),
      }),
      confirmLabel: t('finance.invoice.action.confirmCreate'),
      cancelLabel: t('details.common.review'),
    }),
    body: invoiceRequest,
    name: (body) => ['invoice', 'create', body],
    run: invoiceApi.create,
    refresh: outdatedByInvoice,
    about: [t('finance.invoice.confirm.createTitle')],
    whereToLook: { title: t('finance.invoice.title.list'), address: '/(app)/finance/invoices' },
    finish: (reply) => {
      const id = positiveId(invoiceRequestOf(reply));
      return {
        go: () =>
          router.replace(id ? { pathname: '/(app)/finance/invoices/[id]', params: { id } } : '/(app)/finance/invoices'),
      };
    },
  });
  const { orders } = form.values;

  const choose = (id: number | undefined, order: InvoiceOrderRecord) => {
    if (!id) return;
    if (!orders.has(id) && !canJoin(orders, order)) {
      void notify({
        title: t('finance.invoice.confirm.oneCustomerTitle'),
        message: t('finance.invoice.confirm.oneCustomerDescription'),
      });
      return;
    }
    form.change((values) => ({ orders: toggled(values.orders, id, order) }));
  };

  const orderRow = (order: InvoiceOrderRecord) => {
    const id = positiveId(order);
    return (
      <EligibleOrderRow active={id !== undefined && orders.has(id)} record={order} onPress={() => choose(id, order)} />
    );
  };
  // Chosen orders that the list doesn't show stand below it, so that they can be taken out again. Not while a page
  // loads: they would appear where its button was, and a second tap would take one out.
  const listed = new Set(asArray(eligible.data).map(positiveId));
  const chosenElsewhere = eligible.data ? [...orders].flatMap(([id, order]) => (listed.has(id) ? [] : [order])) : [];

  const informationHeader = useRef<View>(null);
  return (
    <PageScreen
      title={t('finance.invoice.action.create')}
      parent="/(app)/finance/invoices"
      refusal={refusal}
      footer={
        orders.size > 0 ? (
          <DetailActionBar>
            <OnwardButton label={t('finance.invoice.section.information')} to={informationHeader} />
          </DetailActionBar>
        ) : null
      }
    >
      <SurfaceCard>
        <CardHead
          large
          start={<IconTile Icon={ReceiptText} />}
          title={`${t('finance.invoice.field.selectedOrders')} ${orders.size}`}
          lines={[`${t('finance.invoice.field.amount')} ${money(invoiceTotal(form.values))}`]}
        />
      </SurfaceCard>
      <SentFields sent={form.sent}>
        <SectionHeader title={t('finance.invoice.section.chooseEligibleOrders')} />
        <SearchFilterBar
          placeholder={t('finance.invoice.placeholder.filterCustomer')}
          value={filter.keyword}
          onChangeText={(keyword) => setFilter({ keyword, page: 1 })}
        />
        <PagedList
          query={eligible}
          page={filter.page}
          onPage={(page) => setFilter({ ...filter, page })}
          empty={t('finance.invoice.empty.noEligibleOrders')}
          keyOf={(order) => order.id}
        >
          {orderRow}
        </PagedList>
        {chosenElsewhere.map((order) => (
          <Fragment key={positiveId(order)}>{orderRow(order)}</Fragment>
        ))}
        <AfterLists lists={[eligible]}>
          <SectionHeader ref={informationHeader} title={t('finance.invoice.section.information')} />
          <SurfaceCard>
            {information.map((name) => (
              <TextField
                key={name}
                {...form.field(name)}
                label={t(`finance.invoice.field.${name}`)}
                optional
                multiline={name === 'remark'}
              />
            ))}
          </SurfaceCard>
        </AfterLists>
      </SentFields>
      <AfterLists lists={[eligible]}>
        <SubmitStep
          form={form}
          label={t('finance.invoice.action.submit')}
          failure={t('finance.invoice.error.createFailed')}
          tone="secondary"
          disabled={orders.size === 0}
        />
      </AfterLists>
    </PageScreen>
  );
}

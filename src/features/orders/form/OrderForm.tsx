import { useRouter } from 'expo-router';
import { useState } from 'react';
import type { CustomerRecord } from '@/frame/api/customers/customers';
import { orderApi } from '@/frame/api/orders/calls';
import type { OrderOptions } from '@/frame/api/orders/options';
import { outdatedByOrder, type OrderRecord, type OrderSaveBody } from '@/frame/api/orders/orders';
import { positiveId } from '@/frame/positiveId';
import { asArray, display } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { ask } from '@/ui/dialogs';
import { offeredId } from '@/ui/recordOptions';
import { SentFields } from '@/ui/SentFields';
import { useForm } from '@/ui/useForm';
import { useSendingState } from '@/ui/useSendingState';
import { CustomerDeliveryCard } from './CustomerDeliveryCard';
import { FeesRemarkCard } from './FeesRemarkCard';
import { isAnotherCustomer, newOrder, orderFormOf, setDraftFromCustomer } from './orderFormDraft';
import type { ChangeItems } from './orderFormItems';
import { orderProblem, orderTotals, saveBodyOf } from './orderFormSave';
import { OrderProducts } from './OrderProducts';
import { OrderTotalsFooter, OrderTotalsHero } from './OrderTotals';
import { WarehouseSettlementCard } from './WarehouseSettlementCard';

type Props = { orderId?: number; order?: OrderRecord; options: OrderOptions | null };

/** An order being written. Its fields are filled once: no later read changes them. */
export function OrderForm({ orderId, order, options }: Props) {
  const { t } = useI18n();
  const router = useRouter();
  const [filled] = useState(() => (order ? orderFormOf(order, new Date()) : newOrder(options, new Date())));
  const customers = asArray(options?.customers);
  const offered = asArray(options?.warehouses);
  /**
   * The chosen warehouse, or none once it has closed: its field is empty then. An order that is changed keeps its own
   * for the same customer, and where the account is offered no warehouses at all, only the customer's usual one holds.
   */
  const warehouseOf = ({ warehouseId, customerId }: typeof filled, record = filled) => {
    if (orderId && warehouseId === record.warehouseId && customerId === record.customerId) return warehouseId;
    const customer = customers.find((one) => positiveId(one) === customerId);
    return offeredId(warehouseId, offered.length > 0 ? offered : [{ id: customer?.defaultWarehouseId }]);
  };
  const form = useForm({
    filled,
    check: (values) => orderProblem(values, t),
    question: {
      title: t(orderId ? 'orders.form.action.saveChanges' : 'orders.form.action.createOrder'),
      message: t('orders.form.confirm.saveDescription'),
      confirmLabel: t('orders.form.action.confirmSave'),
      cancelLabel: t('orders.form.action.review'),
    },
    latest: async () => {
      const latest = orderId ? await orderApi.detail(orderId) : null;
      // Address, prices and terms are the customer's own: those of two don't mix.
      return latest && positiveId(latest.customerId) === filled.customerId ? orderFormOf(latest, new Date()) : null;
    },
    body: (values, latest) => saveBodyOf({ ...values, warehouseId: warehouseOf(values, latest) }),
    // The same new order may still wait for the network since an earlier visit.
    name: (body) => (orderId ? ['order', orderId, 'update'] : ['order', 'create', body]),
    run: (body: OrderSaveBody) => (orderId ? orderApi.update(orderId, body) : orderApi.create(body)),
    refresh: outdatedByOrder,
    success: (reply) => ({
      title: t('orders.form.message.savedTitle'),
      message: t('orders.form.message.saved', { orderNo: display(reply?.orderNo, '') }),
    }),
    about: ({ contactName }) => [
      t(orderId ? 'orders.form.action.saveChanges' : 'orders.form.action.createOrder'),
      order?.orderNo ?? contactName,
    ],
    whereToLook: orderId
      ? { title: t('details.order.title.detail'), address: { pathname: '/(app)/order/[id]', params: { id: orderId } } }
      : {
          title: t('orders.title.orders'),
          address: { pathname: '/(app)/order-queue/[queue]', params: { queue: 'orders' } },
        },
    finish: () => ({
      label: t('orders.form.action.viewList'),
      go: () => router.dismissTo('/(app)/(tabs)/orders'),
    }),
    // The form is longer than the screen.
    failureInDialog: true,
  });
  const { change, values } = form;

  const changeItems: ChangeItems = (next) =>
    change(({ items }) => {
      const changed = next(items);
      return changed === items ? undefined : { items: changed };
    });

  const { customerId } = values;
  const hasItems = values.items.length > 0;
  const chooseCustomer = async (customer: CustomerRecord) => {
    const confirmed =
      !(hasItems && isAnotherCustomer(customerId, customer)) ||
      (await ask({
        title: t('orders.form.confirm.switchCustomerTitle'),
        message: t('orders.form.confirm.switchCustomerDescription'),
        confirmLabel: t('orders.form.action.confirmSwitch'),
      }));
    if (confirmed) change((current) => setDraftFromCustomer(current, customer));
  };

  const totals = { ...orderTotals(values), itemCount: values.items.length };
  const save = { onPress: form.submit, loading: form.running, state: useSendingState(form.sending) };
  return (
    <>
      <OrderTotalsHero {...totals} save={save} />
      <SentFields sent={form.sent}>
        <CustomerDeliveryCard
          customers={customers}
          customerId={customerId}
          chooseCustomer={chooseCustomer}
          field={form.field}
        />
        <WarehouseSettlementCard
          options={options}
          warehouse={form.choice('warehouseId')}
          settlement={form.choice('settlementMethod')}
        />
        <OrderProducts
          customerId={customerId}
          warehouseId={warehouseOf(values)}
          options={options}
          items={values.items}
          changeItems={changeItems}
        />
        <FeesRemarkCard field={form.field} />
      </SentFields>
      <OrderTotalsFooter
        {...totals}
        save={save}
        saveLabel={t(orderId ? 'orders.form.action.saveChangesShort' : 'orders.form.action.createOrder')}
      />
    </>
  );
}

import { useState } from 'react';
import type { CustomerRecord } from '@/frame/api/customers/customers';
import type { OrderOptions } from '@/frame/api/orders/options';
import type { OrderRecord } from '@/frame/api/orders/orders';
import { asArray } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { ask } from '@/ui/dialogs';
import { useUnsavedChangesGuard } from '@/ui/useUnsavedChangesGuard';
import { SentFields } from '@/ui/SentFields';
import { CustomerDeliveryCard } from './CustomerDeliveryCard';
import { FeesRemarkCard } from './FeesRemarkCard';
import { isAnotherCustomer, newOrder, orderFormOf, setDraftFromCustomer, type OrderFormDraft } from './orderFormDraft';
import type { ChangeItems } from './orderFormItems';
import { orderTotals } from './orderFormSave';
import { OrderProducts } from './OrderProducts';
import { OrderTotalsFooter, OrderTotalsHero } from './OrderTotals';
import { useOrderSave } from './useOrderSave';
import { WarehouseSettlementCard } from './WarehouseSettlementCard';

type Props = { orderId?: number; order?: OrderRecord; options: OrderOptions | null };

/** The order as it is written: filled once, and the person's own from then on. */
export function OrderForm({ orderId, order, options }: Props) {
  const { t } = useI18n();
  const [filled] = useState(() => (order ? orderFormOf(order, new Date()) : newOrder(options, new Date())));
  const [form, setForm] = useState(filled);
  // The same order, written before, may still wait for the network; this one can become another.
  const { submit, saving, sent } = useOrderSave(orderId, form);
  useUnsavedChangesGuard(form !== filled && !sent);

  const edit: typeof setForm = (change) => {
    if (!sent) setForm(change);
  };
  const patchDraft = (change: Partial<OrderFormDraft>) =>
    edit((current) => ({ ...current, draft: { ...current.draft, ...change } }));
  const changeItems: ChangeItems = (change) =>
    edit((current) => {
      const items = change(current.items);
      return items === current.items ? current : { ...current, items };
    });

  const { customerId } = form;
  const hasItems = form.items.length > 0;
  const chooseCustomer = async (customer: CustomerRecord) => {
    const confirmed =
      !(hasItems && isAnotherCustomer(customerId, customer)) ||
      (await ask({
        title: t('orders.form.confirm.switchCustomerTitle'),
        message: t('orders.form.confirm.switchCustomerDescription'),
        confirmLabel: t('orders.form.action.confirmSwitch'),
      }));
    if (confirmed) edit((current) => setDraftFromCustomer(current, customer));
  };

  const totals = { ...orderTotals(form), itemCount: form.items.length };
  const save = { onPress: submit, loading: saving };
  return (
    <>
      <OrderTotalsHero {...totals} save={save} />
      <SentFields sent={sent}>
        <CustomerDeliveryCard
          customers={asArray(options?.customers)}
          customerId={customerId}
          chooseCustomer={chooseCustomer}
          draft={form.draft}
          patchDraft={patchDraft}
        />
        <WarehouseSettlementCard
          options={options}
          warehouseId={form.warehouseId}
          onWarehouse={(warehouseId) => edit((current) => ({ ...current, warehouseId }))}
          settlementMethod={form.settlementMethod}
          onSettlement={(settlementMethod) => edit((current) => ({ ...current, settlementMethod }))}
        />
        <OrderProducts
          customerId={customerId}
          warehouseId={form.warehouseId}
          options={options}
          items={form.items}
          changeItems={changeItems}
        />
        <FeesRemarkCard draft={form.draft} patchDraft={patchDraft} />
      </SentFields>
      <OrderTotalsFooter
        {...totals}
        save={save}
        saveLabel={t(orderId ? 'orders.form.action.saveChangesShort' : 'orders.form.action.createOrder')}
      />
    </>
  );
}

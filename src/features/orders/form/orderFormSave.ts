import type { OrderSaveBody } from '@/frame/api/orders/orders';
import { isUnreadable, numberOrZero, readNumber, readSum } from '@/frame/numbers';
import { display, optionalText } from '@/frame/values';
import type { Translate } from '@/i18n/i18n';
import type { Notice } from '@/ui/dialogs';
import type { OrderForm, OrderFormDraft } from './orderFormDraft';
import { isTooFew, priceOf } from './orderFormItems';

/** The order of the fields on the screen. */
const numberFields = [
  'deliveryDistance',
  'discountAmount',
  'freightAmount',
  'packageAmount',
  'additionalFee',
  'purchaseServiceFee',
] as const satisfies (keyof OrderFormDraft)[];

type NumberField = (typeof numberFields)[number];

const isSum = (name: NumberField | 'quantity') => name !== 'quantity' && name !== 'deliveryDistance';
const readAmount = (draft: OrderFormDraft, name: NumberField) => (isSum(name) ? readSum : readNumber)(draft[name]);

function amountsOf(draft: OrderFormDraft) {
  const amounts = numberFields.map((name) => [name, numberOrZero(readAmount(draft, name))] as const);
  return Object.fromEntries(amounts) as Record<NumberField, number>;
}

export function orderTotals({ items, ...draft }: OrderForm): { goods: number; total: number } {
  const goods = items.reduce((sum, item) => sum + numberOrZero(item.quantity) * priceOf(item), 0);
  const { discountAmount, freightAmount, packageAmount, additionalFee, purchaseServiceFee } = amountsOf(draft);
  const total = goods - discountAmount + freightAmount + packageAmount + additionalFee + purchaseServiceFee;
  // As it is shown and paid: what comes out even is 0, not a hair below it.
  return { goods, total: Number(total.toFixed(2)) + 0 };
}

/** The first thing that keeps the order from being saved, in the words for the person who writes it. */
export function orderProblem(form: OrderForm, t: Translate): Notice | undefined {
  const { customerId, settlementMethod, items, ...draft } = form;
  const unreadable = (name: NumberField | 'quantity') =>
    t(isSum(name) ? 'details.common.amountUnreadable' : 'common.numberUnreadable', {
      field: t(`orders.form.field.${name}`),
    });

  if (!customerId) return { title: t('orders.form.validation.customerRequired') };
  if (!settlementMethod) return { title: t('orders.form.validation.settlementRequired') };
  if (!draft.deliveryDate.trim()) return { title: t('orders.form.validation.deliveryDateRequired') };
  if (!draft.deliveryAddress.trim()) return { title: t('orders.form.validation.addressRequired') };
  if (items.length === 0) return { title: t('orders.form.validation.productsRequired') };

  for (const item of items) {
    const product = display(item.productName);
    const sku = display(item.skuName);
    if (isUnreadable(item.quantity)) {
      return { title: unreadable('quantity'), message: `${product} / ${sku}` };
    }
    if (isTooFew(item)) {
      return {
        title: t('orders.form.validation.quantityTooLowTitle'),
        message: t('orders.form.validation.quantityTooLowMessage', { product, sku }),
      };
    }
  }

  const field = numberFields.find((name) => isUnreadable(readAmount(draft, name)));
  if (field) return { title: unreadable(field) };
  if (orderTotals(form).total < 0) {
    return {
      title: t('orders.form.validation.invalidAmountTitle'),
      message: t('orders.form.validation.invalidAmountMessage'),
    };
  }
  return undefined;
}

/** The request's body for an order without a problem. */
export function saveBodyOf({ customerId, warehouseId, settlementMethod, items, ...draft }: OrderForm): OrderSaveBody {
  return {
    customerId: customerId ?? 0,
    warehouseId,
    settlementMethod: settlementMethod ?? '',
    deliveryDate: draft.deliveryDate.trim(),
    deliveryAddress: draft.deliveryAddress.trim(),
    contactName: optionalText(draft.contactName),
    contactPhone: optionalText(draft.contactPhone),
    deliveryTimeSlot: optionalText(draft.deliveryTimeSlot),
    expectedReceiveTime: optionalText(draft.expectedReceiveTime),
    orderAttribute: optionalText(draft.orderAttribute),
    remark: optionalText(draft.remark),
    ...amountsOf(draft),
    items: items.map((item) => ({
      skuId: item.skuId,
      quantity: numberOrZero(item.quantity),
      remark: optionalText(item.remarkDraft),
    })),
  };
}

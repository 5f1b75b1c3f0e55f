import type { CustomerRecord } from '@/frame/api/customers/customers';
import type { OrderOptions } from '@/frame/api/orders/options';
import type { OrderRecord } from '@/frame/api/orders/orders';
import { defaultWarehouse } from '@/frame/api/warehouse/warehouses';
import { numberOrZero } from '@/frame/numbers';
import { positiveId } from '@/frame/positiveId';
import { asArray, display, formatDate, joinedTexts } from '@/frame/values';
import { recordOptions } from '@/ui/recordOptions';
import type { SelectOption } from '@/ui/SelectField';
import { itemsOf, type OrderFormItem } from './orderFormItems';

/** The order's own fields, as they are typed. */
export type OrderFormDraft = {
  deliveryDate: string;
  contactName: string;
  contactPhone: string;
  deliveryAddress: string;
  deliveryDistance: string;
  deliveryTimeSlot: string;
  expectedReceiveTime: string;
  discountAmount: string;
  freightAmount: string;
  packageAmount: string;
  additionalFee: string;
  purchaseServiceFee: string;
  orderAttribute: string;
  remark: string;
};

const settlementMethods = ['account_period', 'balance', 'bank_transfer', 'cash', 'cod'] as const;
export type SettlementMethod = (typeof settlementMethods)[number];

export type OrderForm = OrderFormDraft & {
  customerId?: number;
  warehouseId?: number;
  settlementMethod?: SettlementMethod;
  items: readonly OrderFormItem[];
};

type Options = OrderOptions | null;

const settlementOf = (code: unknown) => settlementMethods.find((method) => method === code);

const activeMethods = (options: Options) =>
  asArray(options?.paymentMethods).filter(({ status }) => Number(status ?? 1) !== 0);

/** An empty order: for the preselected customer, from the usual warehouse, settled as usual. */
export function newOrder(options: Options, today: Date): OrderForm {
  const customer = options?.currentCustomer;
  const warehouses = asArray(options?.warehouses);
  const methods = activeMethods(options);
  const usualMethod = options?.orderConfig?.defaultSettlementMethod;
  return {
    customerId: positiveId(customer),
    warehouseId: positiveId(defaultWarehouse(warehouses)),
    settlementMethod: settlementOf((methods.find(({ code }) => code === usualMethod) ?? methods[0])?.code),
    deliveryDate: formatDate(today),
    deliveryDistance: '0',
    discountAmount: '0',
    freightAmount: '0',
    packageAmount: '0',
    additionalFee: '0',
    purchaseServiceFee: '0',
    orderAttribute: '',
    remark: '',
    ...deliveryFieldsOf(customer ?? {}),
    items: [],
  };
}

export function orderFormOf(order: OrderRecord, today: Date): OrderForm {
  const number = (value: unknown) => String(numberOrZero(value));
  // A typed 1.125 may mean more than a thousand, and is asked about. The server's own gets a fourth decimal, and isn't.
  const sum = (value: unknown) => number(value).replace(/\.\d{3}$/, '$&0');
  const text = (value: unknown) => display(value, '');
  return {
    customerId: positiveId(order.customerId),
    warehouseId: positiveId(order.warehouseId),
    settlementMethod: settlementOf(order.settlementMethod),
    deliveryDate: display(order.deliveryDate, formatDate(today)),
    contactName: text(order.contactName),
    contactPhone: text(order.contactPhone),
    deliveryAddress: text(order.deliveryAddress),
    deliveryDistance: number(order.deliveryDistance),
    deliveryTimeSlot: text(order.deliveryTimeSlot),
    expectedReceiveTime: text(order.expectedReceiveTime),
    discountAmount: sum(order.discountAmount),
    freightAmount: sum(order.freightAmount),
    packageAmount: sum(order.packageAmount),
    additionalFee: sum(order.additionalFee),
    purchaseServiceFee: sum(order.purchaseServiceFee),
    orderAttribute: text(order.orderAttribute),
    remark: text(order.remark),
    items: itemsOf(order.items),
  };
}

function deliveryFieldsOf(customer: CustomerRecord) {
  return {
    contactName: display(customer.receiverName ?? customer.contactName, ''),
    contactPhone: display(customer.receiverPhone ?? customer.phone, ''),
    deliveryAddress: display(customer.receiverAddress ?? customer.address, ''),
    deliveryTimeSlot: display(customer.deliveryTimeSlot ?? customer.expectedReceiveTime, ''),
    expectedReceiveTime: display(customer.expectedReceiveTime, ''),
  };
}

/** Prices are the customer's own, so another customer starts without products. */
export function isAnotherCustomer(customerId: number | undefined, customer: CustomerRecord): boolean {
  return customerId !== undefined && customerId !== positiveId(customer);
}

/** The order goes to this customer, to where and from where theirs usually go. */
export function setDraftFromCustomer(form: OrderForm, customer: CustomerRecord): OrderForm {
  return {
    ...form,
    ...deliveryFieldsOf(customer),
    customerId: positiveId(customer),
    warehouseId: positiveId(customer.defaultWarehouseId) ?? form.warehouseId,
    items: isAnotherCustomer(form.customerId, customer) ? [] : form.items,
  };
}

export function customerOptions(customers: CustomerRecord[]): SelectOption<number>[] {
  return recordOptions(customers, (customer) => ({
    label: display(customer.name ?? customer.customerName ?? customer.code),
    description: joinedTexts(' · ', customer.code, customer.groupName ?? customer.regionName),
  }));
}

export function settlementOptions(options: Options): SelectOption<SettlementMethod>[] {
  return activeMethods(options).flatMap(({ code, name, label }) => {
    const value = settlementOf(code);
    return value ? [{ value, label: display(name ?? label ?? code) }] : [];
  });
}

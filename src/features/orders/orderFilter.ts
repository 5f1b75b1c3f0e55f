/*
 * Reads the filters of the order queues from the route parameters and prepares what the filter
 * sheet and the chips show. The readers in orderParams turn raw parameters into typed values, and
 * OrderFilter is derived from them. The value 'all' means that a filter isn't set, which the count
 * and the chips rely on. Choices come partly from fixed tables and partly from the options offered
 * for the company, and both end up as a value and a label in text.
 */
import type { OrderOptions } from '@/frame/api/orders/options';
import { firstPresent } from '@/frame/firstPresent';
import { positiveId } from '@/frame/positiveId';
import { asArray, display } from '@/frame/values';
import type { Translate } from '@/i18n/i18n';
import type { MessageKey } from '@/i18n/messages';
import type { Choices } from '@/ui/FilterPills';
import { choiceParam, pageParam, textParam, type Reader } from '@/ui/useRouteParams';

export const statuses = {
  all: 'orders.label.all',
  pending: 'orders.status.pending',
  confirmed: 'orders.status.confirmed',
  shipped: 'orders.status.delivering',
  completed: 'orders.status.completed',
} satisfies Choices;

const prints = {
  all: 'orders.filter.allPrint',
  unprinted: 'orders.filter.unprinted',
  printed: 'orders.filter.printed',
} satisfies Choices;

const deliveries = {
  all: 'orders.filter.allDeliveryDates',
  today: 'orders.date.today',
  tomorrow: 'orders.date.tomorrow',
  week: 'orders.date.next7Days',
} satisfies Choices;

export const pricingDates = {
  tomorrow: 'orders.date.tomorrowFormal',
  today: 'orders.date.today',
  all: 'orders.date.allDates',
} satisfies Choices;

export const summaryRanges = {
  today: 'orders.date.today',
  yesterday: 'orders.date.yesterday',
  week: 'orders.date.thisWeek',
  month: 'orders.date.thisMonth',
} satisfies Choices;

/**
 * NoInfer takes Value from the choices alone, so a fallback that isn't one of their keys is a type
 * error.
 */
function choiceOf<Value extends string>(choices: Choices<Value>, fallback: NoInfer<Value>): Reader<Value> {
  return choiceParam(Object.keys(choices) as Value[], fallback);
}

/**
 * Keeps the id as text, the form that filterOptions gives its values, so that the two can be
 * compared; 0 becomes 'all'.
 */
const warehouseParam: Reader<string> = (raw) => String(positiveId(textParam(raw)) ?? 'all');
/**
 * Payment codes aren't known to the app, so they can't be checked here: barter stays barter, and
 * an empty text becomes 'all'.
 */
const paymentParam: Reader<string> = (raw) => textParam(raw) || 'all';

/** The parameters in the address of the queues. Each queue reads its own part and leaves the rest as it is. */
export const orderParams = {
  page: pageParam,
  keyword: textParam,
  status: choiceOf(statuses, 'all'),
  warehouseId: warehouseParam,
  payment: paymentParam,
  print: choiceOf(prints, 'all'),
  delivery: choiceOf(deliveries, 'all'),
  pricingDate: choiceOf(pricingDates, 'tomorrow'),
  summaryRange: choiceOf(summaryRanges, 'today'),
};

export type OrderFilter = { [Name in keyof typeof orderParams]: ReturnType<(typeof orderParams)[Name]> };

/** The filters in the sheet of the order list. */
export type SheetFilter = Pick<OrderFilter, 'warehouseId' | 'payment' | 'print' | 'delivery'>;

export const noSheetFilter: SheetFilter = { warehouseId: 'all', payment: 'all', print: 'all', delivery: 'all' };

/**
 * The status isn't part of the sheet and isn't counted: status pending with payment barter makes
 * 1.
 */
export function sheetFilterCount({ warehouseId, payment, print, delivery }: SheetFilter): number {
  return [warehouseId, payment, print, delivery].filter((value) => value !== 'all').length;
}

type ListFilterName = 'status' | keyof SheetFilter;
type FilterOption = { value: string; label: string };
export type FilterOptions = Record<ListFilterName, FilterOption[]>;

/** The options of each filter. Warehouses and payment methods are the company's own. */
export function filterOptions(offered: OrderOptions | null | undefined, t: Translate): FilterOptions {
  const optionsOf = (choices: Choices) => Object.entries(choices).map(([value, label]) => ({ value, label: t(label) }));
  const warehouses = asArray(offered?.warehouses).map((warehouse) => {
    // A missing id turns into NaN and, like 0, ends as an empty value below, which isUsable drops.
    const id = Number(firstPresent(warehouse, 'id', 'value', 'warehouseId'));
    const name = display(firstPresent(warehouse, 'name', 'label', 'warehouseName'), '');
    const suffix = warehouse.isDefault ? t('orders.label.defaultWarehouseSuffix') : '';
    // The suffix joins a name that exists; alone it would make a nameless default warehouse look
    // usable.
    return { value: Number.isFinite(id) && id > 0 ? String(id) : '', label: name && name + suffix };
  });
  const payments = asArray(offered?.paymentMethods).map((method) => {
    const code = display(firstPresent(method, 'code', 'value'), '');
    // A method without a name shows its code, so the value cash is also its label. One without a
    // code is dropped.
    return { value: code, label: display(firstPresent(method, 'name', 'label') ?? code, '') };
  });
  const isUsable = ({ value, label }: FilterOption) => value !== '' && label !== '';
  return {
    status: optionsOf(statuses),
    warehouseId: [{ value: 'all', label: t('orders.filter.allWarehouses') }, ...warehouses.filter(isUsable)],
    payment: [{ value: 'all', label: t('orders.filter.allPayments') }, ...payments.filter(isUsable)],
    print: optionsOf(prints),
    delivery: optionsOf(deliveries),
  };
}

/**
 * Sets the order of the chips. The status is among them although the sheet doesn't have it.
 */
const chipLabels: [ListFilterName, MessageKey][] = [
  ['status', 'orders.filter.status'],
  ['warehouseId', 'orders.filter.warehouse'],
  ['payment', 'orders.filter.payment'],
  ['print', 'orders.filter.print'],
  ['delivery', 'orders.filter.deliveryDay'],
];

/** The filters that are set. A value that isn't offered, or not yet, shows as it is. */
export function activeFilters(filter: OrderFilter, options: FilterOptions, t: Translate) {
  return chipLabels
    .filter(([name]) => filter[name] !== 'all')
    .map(([name, label]) => {
      // With warehouse '2' offered as North (Default), the chip shows that name instead of the
      // number.
      const chosen = options[name].find(({ value }) => value === filter[name]);
      return { name, label: t('orders.filter.chip', { label: t(label), value: chosen?.label ?? filter[name] }) };
    });
}

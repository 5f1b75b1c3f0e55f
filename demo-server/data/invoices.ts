import { part, type Company } from '../company';
import { ago } from '../values';
import type { Order } from './orders';
import { ordersOf } from './sales';

export type InvoiceRequest = {
  id: number;
  status: 'processing' | 'issued' | 'voided';
  /** All orders of a request are this customer's. */
  customerId: number;
  orderIds: number[];
  createdAt: string;
  invoiceTitle?: string;
  taxNo?: string;
  bankAccountName?: string;
  bankAccountNo?: string;
  remark?: string;
};

export const invoiceNoOf = ({ id }: { id: number }): string => `FP-${id}`;

const isInvoiceable = ({ status, payStatus }: Order) => status === 'completed' && payStatus === 'settled';

/** Completed and paid orders that no invoice has taken yet; a voided one gives them back. */
export const eligibleOrders = (company: Company): Order[] => {
  const taken = new Set(
    invoiceRequestsOf(company).flatMap(({ status, orderIds }) => (status === 'voided' ? [] : orderIds)),
  );
  return ordersOf(company).filter((order) => isInvoiceable(order) && !taken.has(order.id));
};

/** The older half of the paid orders, up to three of a customer on one request. */
export const invoiceRequestsOf = part<InvoiceRequest[]>({
  empty: () => [],
  filled: (company) => {
    const old = ordersOf(company)
      .filter(isInvoiceable)
      .sort((a, b) => a.createdAt.localeCompare(b.createdAt))
      .filter((_, index, all) => index < all.length / 2);
    const requests: Omit<InvoiceRequest, 'id' | 'status' | 'createdAt'>[] = [];
    for (const { id, customerId } of old) {
      const open = requests.find((request) => request.customerId === customerId && request.orderIds.length < 3);
      if (open) open.orderIds.push(id);
      else requests.push({ customerId, orderIds: [id] });
    }
    return requests.map((request, index) => ({
      ...request,
      id: 801 + index,
      status: index % 7 === 3 ? 'voided' : index % 3 ? 'processing' : 'issued',
      createdAt: ago((requests.length - index) * 340),
    }));
  },
});

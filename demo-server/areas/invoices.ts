import { contains, equal, found, mapPage, nextId, pageOf, rowWith, withSummary } from '../collection';
import type { Company } from '../company';
import { refusalTexts } from '../data/financeTexts';
import { eligibleOrders, invoiceNoOf, invoiceRequestsOf, type InvoiceRequest } from '../data/invoices';
import type { Order } from '../data/orders';
import { get, post, refuse } from '../router';
import { customerOf, dueAmount, orderNoOf, orderWith } from '../rules/sales';
import { now, round, sum, textOf } from '../values';
import { appText, withValues } from '../words';

const statusTexts = {
  processing: appText('finance.invoice.status.processing'),
  issued: appText('finance.invoice.status.issued'),
  voided: appText('finance.invoice.status.voided'),
};

const invoiceAmount = (company: Company, { orderIds }: InvoiceRequest) =>
  round(sum(orderIds, (id) => dueAmount(company, orderWith(company, id))));

const invoiceRecord = (company: Company, request: InvoiceRequest) => ({
  ...request,
  invoiceNo: invoiceNoOf(request),
  customerName: customerOf(company, request).name,
  statusName: statusTexts[request.status],
  invoiceAmount: invoiceAmount(company, request),
  orderCount: request.orderIds.length,
});

const invoiceOrder = (company: Company, order: Order) => ({
  id: order.id,
  orderNo: orderNoOf(order),
  customerId: order.customerId,
  customerName: customerOf(company, order).name,
  createdAt: order.createdAt,
  completedAt: order.updatedAt,
  invoiceAmount: dueAmount(company, order),
  orderAmount: dueAmount(company, order),
});

const requestWith = (company: Company, id: string) => rowWith(invoiceRequestsOf(company), id);

/** An invoice that was issued or voided can't be changed any more. */
function close(company: Company, id: string, status: 'issued' | 'voided') {
  const request = requestWith(company, id);
  if (request.status !== 'processing') refuse(refusalTexts.closed);
  request.status = status;
  return null;
}

function createRequest(company: Company, body: Record<string, unknown>) {
  const ids = Array.isArray(body.orderIds) ? [...new Set(body.orderIds.map(Number))] : [];
  const eligible = eligibleOrders(company);
  const orders = ids.map(
    (id) =>
      eligible.find((order) => order.id === id) ??
      refuse(withValues(refusalTexts.notEligible, { order: orderNoOf({ id }) })),
  );
  const { customerId } = orders[0] ?? refuse(refusalTexts.chooseOrders);
  if (orders.some((order) => order.customerId !== customerId)) refuse(refusalTexts.oneCustomer);
  const requests = invoiceRequestsOf(company);
  const request: InvoiceRequest = {
    id: nextId(requests, 800),
    status: 'processing',
    customerId,
    orderIds: ids,
    createdAt: now(),
    invoiceTitle: textOf(body.invoiceTitle),
    taxNo: textOf(body.taxNo),
    bankAccountName: textOf(body.bankAccountName),
    bankAccountNo: textOf(body.bankAccountNo),
    remark: textOf(body.remark),
  };
  requests.push(request);
  return request;
}

export const routes = [
  get('/invoice/requests', 'erp:invoice:view', ({ query, company }) => {
    const requests = found([...invoiceRequestsOf(company)].reverse(), query, {
      status: equal(({ status }) => status),
      customerName: contains((request) => [customerOf(company, request).name]),
    });
    return withSummary(
      mapPage(pageOf(requests, query), (request) => invoiceRecord(company, request)),
      {
        invoiceAmount: round(sum(requests, (request) => invoiceAmount(company, request))),
        requestCount: requests.length,
        orderCount: sum(requests, ({ orderIds }) => orderIds.length),
      },
    );
  }),
  get('/invoice/requests/eligible-orders', 'erp:invoice:create', ({ query, company }) =>
    mapPage(
      pageOf(eligibleOrders(company), query, {
        customerName: contains((order) => [customerOf(company, order).name]),
      }),
      (order) => invoiceOrder(company, order),
    ),
  ),
  post('/invoice/requests', 'erp:invoice:create', ({ body, company }) => ({
    request: invoiceRecord(company, createRequest(company, body)),
  })),
  get('/invoice/requests/:id', 'erp:invoice:view', ({ params, company }) => {
    const request = requestWith(company, params.id);
    return {
      request: invoiceRecord(company, request),
      orders: request.orderIds.map((id) => invoiceOrder(company, orderWith(company, id))),
    };
  }),
  post('/invoice/requests/:id/issue', 'erp:invoice:issue', ({ params, company }) =>
    close(company, params.id, 'issued'),
  ),
  post('/invoice/requests/:id/void', 'erp:invoice:void', ({ params, company }) => close(company, params.id, 'voided')),
];

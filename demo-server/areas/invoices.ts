import { contains, equal, found, mapPage, pageOf } from '../collection';
import type { Company } from '../company';
import { invoiceNoOf, invoiceRequestsOf, type InvoiceRequest } from '../data/invoices';
import { get } from '../router';
import { customerOf, dueAmount, orderWith } from '../sales';
import { round, sum } from '../values';
import { appText } from '../words';
import { withSummary } from './finance/records';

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
];

import { contains, equal, mapPage, pageOf } from '../../collection';
import { customersOf } from '../../data/customers';
import { quoteOf } from '../../data/prices';
import { isOffered, skusOf } from '../../data/products';
import { codePicture } from '../../pictures';
import { customerRecord, searchedTexts } from '../../records/customers';
import { get } from '../../router';
import { customerOf } from '../../rules/sales';
import { now, numberOf } from '../../values';

/** The prices that were agreed with the customer stand first, the list prices last. */
const sources = ['customer', 'customer_group', 'all', 'sku_default'];

export const routes = [
  get('/customer/list', 'erp:customer:view', ({ query, company }) =>
    mapPage(
      pageOf(customersOf(company), query, { status: equal(() => 'active'), keyword: contains(searchedTexts) }),
      (customer) => customerRecord(company, customer),
    ),
  ),
  get('/customer/trace-codes', 'erp:customer-trace-code:view', ({ query, company }) =>
    mapPage(pageOf(customersOf(company), query, { keyword: contains(searchedTexts) }), (customer) => ({
      ...customerRecord(company, customer),
      // Some haven't asked for theirs yet.
      traceCodeImageUrl: customer.id % 5 ? codePicture(`https://trace.demo.invalid/${customer.code}`) : undefined,
    })),
  ),
  get('/customer/:id', 'erp:customer:view', ({ params, company }) =>
    customerRecord(company, customerOf(company, { customerId: numberOf(params.id) })),
  ),
  get('/customer/:id/quote-sheet', 'erp:customer:quote', ({ params, company }) => {
    const customer = customerOf(company, { customerId: numberOf(params.id) });
    const quotes = skusOf(company)
      .filter(isOffered)
      .map((sku) => ({ sku, ...quoteOf(company, sku, customer) }))
      .sort((a, b) => sources.indexOf(a.source) - sources.indexOf(b.source));
    return {
      generatedAt: now(),
      items: quotes.map(({ sku, price, source }) => ({
        productName: sku.product.name,
        skuName: sku.skuName,
        skuCode: sku.skuCode,
        unitName: sku.unit.name,
        quotePrice: price,
        priceSource: source,
      })),
    };
  }),
];

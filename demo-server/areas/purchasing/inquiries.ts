/*
 * Records the prices asked for SKUs and lists them beside the prices really paid. An inquiry with
 * a supplier is a supplier's quote and one without is a market price; that single field drives the
 * latest prices, the source names and what is stored. The detail routes look back over a number of
 * days, while the list takes the latest inquiry of any age.
 */
import { contains, equal, mapPage, nextId, pageOf } from '../../collection';
import type { Company } from '../../company';
import { skusOf, skuTexts } from '../../data/products';
import { purchaseNoOf, purchaseOrdersOf } from '../../data/purchaseOrders';
import { inquiriesOf, isWithin } from '../../data/purchasing';
import { productRecord } from '../../records/products';
import { get, post, refuse } from '../../router';
import { supplierWith } from '../../rules/purchases';
import { skuOf } from '../../rules/sales';
import { now, numberOf, optionalText } from '../../values';
import { appText } from '../../words';

const marketText = appText('purchase.inquiry.source.market');
const supplierText = appText('purchase.inquiry.source.supplier');

/** What was asked for an SKU, the latest first. */
const inquiriesFor = (company: Company, skuId: number) =>
  inquiriesOf(company)
    .filter((inquiry) => inquiry.skuId === skuId)
    .sort((a, b) => b.quotedAt.localeCompare(a.quotedAt) || b.id - a.id);

/**
 * The inquiries come latest first, so the first one without a supplier holds the current market
 * price. `??` keeps a price of 0 and gives null only when there is no such inquiry.
 */
export const marketPrice = (company: Company, skuId: number) =>
  inquiriesFor(company, skuId).find(({ supplierId }) => !supplierId)?.price ?? null;

/**
 * A result of 0 or NaN falls back to 30 days too, so a window of 0 days can't be asked for.
 */
const daysOf = (query: URLSearchParams) => numberOf(query.get('days')) || 30;

export const routes = [
  get('/purchase/inquiries', 'erp:purchase-inquiry:view', ({ query, company }) => {
    // For a repeated SKU the map keeps the last entry in stored order, which need not be the
    // latest. The loop below then raises it to the greatest time: entries at 09:00 and then 08:00
    // on one day start as 08:00 and end as 09:00.
    const latest = new Map(inquiriesOf(company).map(({ skuId, quotedAt }) => [skuId, quotedAt]));
    for (const { skuId, quotedAt } of inquiriesOf(company)) {
      if (quotedAt > latest.get(skuId)!) latest.set(skuId, quotedAt);
    }
    // Those that nobody has asked about come last: that is where a first price is recorded.
    const skus = skusOf(company).toSorted((a, b) => (latest.get(b.id) ?? '').localeCompare(latest.get(a.id) ?? ''));
    // Filtering and paging work on the sorted copy, so the company's own SKU order stays as it
    // was. The price lookups below sort inquiries for each row and so wait until the page is cut.
    const page = pageOf(skus, query, { skuId: equal(({ id }) => id), keyword: contains(skuTexts) });
    return mapPage(page, (sku) => ({
      ...productRecord(sku),
      lastInquiryAt: latest.get(sku.id),
      marketInquiryPrice: marketPrice(company, sku.id),
      supplierQuotePrice: inquiriesFor(company, sku.id).find(({ supplierId }) => supplierId)?.price ?? null,
    }));
  }),
  get('/purchase/inquiries/:skuId/inquiry-details', 'erp:purchase-inquiry:view', ({ params, query, company }) => {
    const recent = inquiriesFor(company, numberOf(params.skuId)).filter(({ quotedAt }) =>
      isWithin(daysOf(query), quotedAt),
    );
    // `supplierId` is taken out of the row and replaced by names. A market inquiry has no supplier
    // to look up, so its `supplierName` stays empty.
    return mapPage(pageOf(recent, query), ({ supplierId, ...inquiry }) => ({
      ...inquiry,
      supplierName: supplierId && supplierWith(company, supplierId).name,
      sourceName: supplierId ? supplierText : marketText,
    }));
  }),
  get(
    '/purchase/inquiries/:skuId/purchase-price-details',
    'erp:purchase-inquiry:view',
    ({ params, query, company }) => {
      // The window is tested against the order's creation time, while each result is one order
      // line. An order with two lines for the SKU therefore gives two rows with the same purchase
      // number.
      const purchases = purchaseOrdersOf(company)
        .filter(({ status, createdAt }) => status !== 'cancelled' && isWithin(daysOf(query), createdAt))
        .flatMap((order) =>
          order.items
            .filter(({ skuId }) => skuId === numberOf(params.skuId))
            .map(({ id, unitPrice }) => ({
              id,
              unitPrice,
              purchaseNo: purchaseNoOf(order),
              supplierName: supplierWith(company, order.supplierId).name,
              purchaseTime: order.createdAt,
            })),
        )
        .sort((a, b) => b.purchaseTime.localeCompare(a.purchaseTime));
      return pageOf(purchases, query);
    },
  ),
  post('/purchase/inquiries', 'erp:purchase-inquiry:create', ({ body, company }) => {
    const inquiries = inquiriesOf(company);
    const price = numberOf(body.price);
    // A price of 0 is accepted.
    if (price < 0) refuse('A price is never below 0.');
    // The SKU and supplier are looked up before the push, so a lookup that throws leaves the list
    // unchanged. Any source other than "supplier" is stored without a supplier and so counts as a
    // market price.
    const inquiry = {
      id: nextId(inquiries, 8000),
      skuId: skuOf(company, { skuId: numberOf(body.skuId) }).id,
      supplierId: body.inquirySource === 'supplier' ? supplierWith(company, body.supplierId).id : undefined,
      price,
      remark: optionalText(body.remark),
      quotedAt: now(),
    };
    inquiries.push(inquiry);
    return { id: inquiry.id };
  }),
];

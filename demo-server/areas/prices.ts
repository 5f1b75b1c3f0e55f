/*
 * Shows selling prices from three sides, without changing anything: the price rules themselves, a
 * history of price changes and a summary per SKU. Rows are put together for each request from
 * rules, orders, customer groups and SKUs, with goods supplying the product fields that the three
 * views share. The history brings rules and order changes into one shape, so that a single sort,
 * search and paging can handle both.
 */
import { contains, equal, mapPage, pageOf } from '../collection';
import type { Company } from '../company';
import { customersOf } from '../data/customers';
import { masterDataOf } from '../data/masterData';
import { priceRulesOf, type PriceRule } from '../data/prices';
import { skusOf, skuTexts, type Sku } from '../data/products';
import { ordersOf } from '../data/sales';
import { get } from '../router';
import { customerOf, orderNoOf, skuOf } from '../rules/sales';
import { round } from '../values';
import { appText, joined } from '../words';

/** For whom a price is; nothing where it is for everybody. */
function targetOf(company: Company, { targetType, targetId }: PriceRule) {
  // A targetId is unique only within its own list, so targetType has to choose between customers
  // and groups before the search.
  const rows = targetType === 'customer' ? customersOf(company) : masterDataOf(company).customerGroups;
  return targetType === 'all' ? undefined : rows.find(({ id }) => id === targetId);
}

const goods = (sku: Sku) => ({
  skuId: sku.id,
  productName: sku.product.name,
  skuName: sku.skuName,
  skuCode: sku.skuCode,
  categoryName: sku.product.category.name || undefined,
  unitName: sku.unit.name,
});

/** How prices came to be what they are: rules that were made or ended, and orders that were priced anew. */
function historyOf(company: Company) {
  // Action, source and earlier price are derived from the rule's id and status, so they stay the
  // same between requests. Active rule 7 leaves a rest of 1 when divided by 3 and is a create
  // without an earlier price; active rule 9 is an update, and at a price of 20 it shows 21 as the
  // earlier one. A rule with status 0 is a disable and has an earlier price too.
  const rules = priceRulesOf(company).map((rule) => ({
    ...goods(skuOf(company, rule)),
    id: rule.id,
    quoteNo: `QT-${rule.id}`,
    action: rule.status ? (rule.id % 3 ? 'create' : 'update') : 'disable',
    quoteObjectName: targetOf(company, rule)?.name ?? appText('operations.product.field.allCustomers'),
    source: rule.id % 2 ? 'manual_rule' : 'quote_workbench',
    previousPrice: rule.id % 3 && rule.status ? null : round(rule.price * 1.05),
    price: rule.price,
    createdAt: rule.createdAt,
  }));
  // Change ids are combined with the order's, so change 3 of order 12 becomes 12003 and doesn't
  // clash with change 3 of another order.
  const orders = ordersOf(company).flatMap((order) =>
    order.priceChanges.map((change) => ({
      ...goods(skuOf(company, change)),
      id: order.id * 1000 + change.id,
      quoteNo: orderNoOf(order),
      action: 'sync',
      quoteObjectName: customerOf(company, order).name,
      source: 'order_price_adjustment',
      previousPrice: change.oldUnitPrice,
      price: change.newUnitPrice,
      createdAt: change.createdAt,
    })),
  );
  // Newest first across both sources. The times are compared as text, so rules and changes must
  // write them in the same sortable form.
  return [...rules, ...orders].sort((a, b) => b.createdAt.localeCompare(a.createdAt));
}

/**
 * Without prices the limits are null, because Math.min of nothing would give Infinity.
 */
const cellOf = (prices: number[]) => ({
  count: prices.length,
  minPrice: prices.length ? Math.min(...prices) : null,
  maxPrice: prices.length ? Math.max(...prices) : null,
});

function summaryOf(company: Company, sku: Sku) {
  // Only active rules count here; ended ones appear in the history alone.
  const rules = priceRulesOf(company).filter(({ skuId, status }) => skuId === sku.id && status === 1);
  const pricesFor = (type: PriceRule['targetType']) =>
    rules.filter(({ targetType }) => targetType === type).map(({ price }) => price);
  // A group without a rate counts as 1 and drops out below, as it has no discount. At a price of
  // 10, rates of 1, 0.9 and 0.8 give a count of 2, from 8 to 9.
  const discounts = masterDataOf(company).customerGroups.map(({ discountRate = 1 }) => discountRate);
  return {
    ...goods(sku),
    status: sku.status ?? 1,
    salePrice: sku.price,
    shopPrice: pricesFor('all')[0] ?? null,
    customerPrices: cellOf(pricesFor('customer')),
    customerGroupPrices: cellOf(pricesFor('customer_group')),
    groupDiscountPrices: cellOf(discounts.filter((rate) => rate !== 1).map((rate) => round(sku.price * rate))),
  };
}

export const routes = [
  get('/price/list', 'erp:price:view', ({ query, company }) =>
    mapPage(pageOf(priceRulesOf(company), query, { status: equal(({ status }) => status) }), (rule) => {
      const target = targetOf(company, rule);
      const sku = skuOf(company, rule);
      const skuName = joined(' · ', sku.product.name, sku.skuName);
      // The order of the spreads decides: the rule's fields win over those from goods, and the
      // joined name then replaces the plain skuName.
      return { ...goods(sku), ...rule, skuName, targetName: target?.name, targetCode: target?.code };
    }),
  ),
  get('/price/quote-history', 'erp:quote-history:view', ({ query, company }) =>
    pageOf(historyOf(company), query, {
      keyword: contains((row) => [row.productName, row.skuCode, row.quoteNo]),
    }),
  ),
  get('/price/quote-summary', 'erp:quote-summary:view', ({ query, company }) =>
    mapPage(
      pageOf(
        skusOf(company).filter(({ removed }) => !removed),
        query,
        { keyword: contains(skuTexts) },
      ),
      (sku) => summaryOf(company, sku),
    ),
  ),
];

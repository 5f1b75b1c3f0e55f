// Where goods lie, batch by batch, and how they got there.

import { contains, equal, mapPage, pageOf } from '../../collection';
import type { Company } from '../../company';
import { skuTexts } from '../../data/products';
import { stockOf } from '../../data/stock';
import { locationPath, locationsOf, warehouseNameOf } from '../../data/warehouses';
import { productRecord } from '../../records/products';
import { get } from '../../router';
import { batchIdOf, type Batch } from '../../rules/booking';
import { skuOf } from '../../rules/sales';
import { day, round, sum } from '../../values';
import { withValues } from '../../words';

const expiry = {
  today: {
    'zh-CN': '今天到期',
    'zh-TW': '今天到期',
    'en-US': 'today',
    'id-ID': 'hari ini',
    'ja-JP': '本日',
    'de-DE': 'heute',
  },
  left: {
    'zh-CN': '还剩 {days} 天',
    'zh-TW': '還剩 {days} 天',
    'en-US': 'in {days} days',
    'id-ID': 'dalam {days} hari',
    'ja-JP': 'あと{days}日',
    'de-DE': 'in {days} Tagen',
  },
  past: {
    'zh-CN': '已过期 {days} 天',
    'zh-TW': '已過期 {days} 天',
    'en-US': '{days} days ago',
    'id-ID': '{days} hari yang lalu',
    'ja-JP': '{days}日前に期限切れ',
    'de-DE': 'vor {days} Tagen',
  },
};

/** Said of what expires within two weeks; for all else the date is enough. */
function expiryRemainingText({ expiryDate }: Batch) {
  if (!expiryDate || expiryDate > day(14)) return undefined;
  const days = Math.round((Date.parse(expiryDate) - Date.parse(day(0))) / 86_400_000);
  return withValues(days < 0 ? expiry.past : days ? expiry.left : expiry.today, { days: Math.abs(days) });
}

const placeRecord = (company: Company, batch: Batch) => {
  const sku = skuOf(company, batch);
  return {
    ...productRecord(sku),
    firstCategoryName: sku.product.category.name,
    warehouseId: batch.warehouseId,
    warehouseName: warehouseNameOf(company, batch.warehouseId),
    locationId: batch.locationId,
    locationPath: locationPath(company, batch.locationId),
  };
};

const filters = (company: Company) => ({
  warehouseId: equal((batch: Batch) => batch.warehouseId),
  skuId: equal((batch: Batch) => batch.skuId),
  keyword: contains((batch: Batch) => [
    ...skuTexts(skuOf(company, batch)),
    batch.batchNo,
    locationPath(company, batch.locationId),
  ]),
});

/** The key of a product's place, the same for all batches that lie there. */
const placeOf = ({ skuId, warehouseId, locationId = 0 }: Batch) => `${warehouseId}-${skuId}-${locationId}`;

export const routes = [
  get('/warehouse/batches', 'erp:inventory:view', ({ query, company }) =>
    mapPage(
      pageOf(
        stockOf(company).batches.filter(({ quantity }) => quantity > 0),
        query,
        filters(company),
      ),
      (batch) => ({
        ...placeRecord(company, batch),
        ...batch,
        id: batchIdOf(batch),
        expiryRemainingText: expiryRemainingText(batch),
      }),
    ),
  ),

  get(
    '/warehouse/stock-records/:warehouseId/:skuId/transactions',
    'erp:stock-document:view',
    ({ params, query, company }) => {
      const moves = stockOf(company).moves.filter(
        ({ warehouseId, skuId }) => warehouseId === Number(params.warehouseId) && skuId === Number(params.skuId),
      );
      return mapPage(pageOf(moves.toReversed(), query), ({ type, quantity, ...move }) => ({
        ...move,
        transactionType: type,
        direction: quantity < 0 ? 'out' : 'in',
        quantity: Math.abs(quantity),
        amount: round(Math.abs(quantity) * move.unitCost),
      }));
    },
  ),

  get('/warehouse/beginning', 'erp:inventory-beginning:view', ({ query, company }) => {
    // Each warehouse's first document is its opening stock, numbered QC.
    const moves = stockOf(company).moves.filter(({ documentNo }) => documentNo.startsWith('QC-'));
    return mapPage(pageOf(moves, query, filters(company)), (move) => ({
      ...placeRecord(company, move),
      id: move.id,
      quantity: move.quantity,
      amount: round(move.quantity * move.unitCost),
      batchNo: move.batchNo,
      productionDate: move.productionDate,
      expiryDate: move.expiryDate,
    }));
  }),

  get('/warehouse/locations', 'erp:inventory-shelves:view', ({ query, company }) => ({
    items: locationsOf(company).filter(({ warehouseId }) => warehouseId === Number(query.get('warehouseId'))),
  })),

  get('/warehouse/locations/products', 'erp:inventory-shelves:view', ({ query, company }) => {
    const batches = stockOf(company).batches.filter(({ quantity }) => quantity > 0);
    const places = new Map(batches.map((batch) => [placeOf(batch), batch]));
    return mapPage(pageOf([...places.values()], query, filters(company)), (place) => {
      const there = batches.filter((batch) => placeOf(batch) === placeOf(place));
      return {
        ...placeRecord(company, place),
        id: placeOf(place),
        batchNos: there.map(({ batchNo }) => batchNo),
        currentQuantity: sum(there, ({ quantity }) => quantity),
      };
    });
  }),
];

import { part, type Company } from '../company';
import { ago, at, day, round } from '../values';
import type { Words } from '../words';
import { skusOf } from './products';
import { purchaseOrdersOf } from './purchaseOrders';
import { priceReasons, rejectReason } from './purchaseTexts';

/** A supplier's new price that somebody has to accept. */
export type PriceAudit = {
  id: number;
  skuId: number;
  oldPrice: number;
  newPrice: number;
  status: 'pending' | 'approved' | 'rejected';
  remark?: Words;
  rejectReason?: string | Words;
  createdAt: string;
};

export const priceAuditsOf = part<PriceAudit[]>({
  empty: () => [],
  filled: (company) =>
    skusOf(company).map((sku, index) => {
      const status = index < 26 ? 'pending' : index % 4 ? 'approved' : 'rejected';
      // One new price in seven is far too high, for somebody to reject.
      const share = index % 7 === 3 ? 1.4 : index % 3 ? 1.08 : 0.95;
      return {
        id: 501 + index,
        skuId: sku.id,
        oldPrice: sku.purchasePrice,
        newPrice: round(sku.purchasePrice * share),
        status,
        remark: priceReasons[share < 1 ? 2 : index % 2],
        rejectReason: status === 'rejected' ? rejectReason : undefined,
        createdAt: ago(90 + index * 400),
      };
    }),
});

/** A price that a supplier quoted, or that a buyer found on the market. */
type Inquiry = {
  id: number;
  skuId: number;
  /** Missing where it is a price of the market. */
  supplierId?: number;
  price: number;
  remark?: string;
  quotedAt: string;
};

export const inquiriesOf = part<Inquiry[]>({ empty: () => [], filled: createInquiries });

/** Buyers ask for the price of what they purchase, first on the market and then the supplier. */
function createInquiries(company: Company): Inquiry[] {
  const purchased = new Set(purchaseOrdersOf(company).flatMap(({ items }) => items.map(({ skuId }) => skuId)));
  return skusOf(company)
    .filter(({ id }) => purchased.has(id))
    .flatMap((sku, index) =>
      Array.from({ length: 3 + (index % 4) * 8 }, (_, turn) => ({
        skuId: sku.id,
        supplierId: turn % 2 ? sku.product.supplier.id : undefined,
        price: round(sku.purchasePrice * (0.94 + ((index + turn * 5) % 13) / 100)),
        quotedAt: at(-1 - turn, 6 + (index % 4), (index * 7) % 60),
      })),
    )
    .map((inquiry, index) => ({ ...inquiry, id: 8001 + index }));
}

/** Whether something was in the last days, today included. */
export const isWithin = (days: number, time: string) => time >= day(1 - days);

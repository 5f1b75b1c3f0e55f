import { part } from '../company';
import { ago, round } from '../values';
import { skusOf, type Sku } from './products';

/** A supplier's new price that somebody has to accept. */
export type PriceAudit = {
  id: number;
  skuId: number;
  oldPrice: number;
  newPrice: number;
  status: 'pending' | 'approved' | 'rejected';
  createdAt: string;
};

const createPriceAudits = (skus: Sku[]): PriceAudit[] =>
  skus
    .filter((sku) => sku.product.isTimePrice)
    .map((sku, index) => ({
      id: 501 + index,
      skuId: sku.id,
      oldPrice: sku.purchasePrice,
      newPrice: round(sku.purchasePrice * (index % 3 ? 1.08 : 0.95)),
      status: index < 6 ? 'pending' : index % 4 ? 'approved' : 'rejected',
      createdAt: ago(90 + index * 400),
    }));

export const priceAuditsOf = part({ empty: () => [], filled: (company) => createPriceAudits(skusOf(company)) });

import type { PagedResult } from '../../values';
import type { Amount, Flag, Id, Text } from '../fields';

/** One SKU, as both queues of ordered products have it. */
export type OrderedProductRow = {
  productId?: Id;
  skuId?: Id;
  productName?: Text;
  skuName?: Text;
  skuCode?: Text;
  productCode?: Text;
  orderCount?: Amount;
  orderQuantity?: Amount;
};

export type OrderProductSummaryRow = OrderedProductRow & {
  productImage?: Text;
  categoryName?: Text;
  unitName?: Text;
  summaryQuantity?: Amount;
  stockQuantity?: Amount;
  shippedQuantity?: Amount;
  pendingShipQuantity?: Amount;
  supplierName?: Text;
  buyerName?: Text;
  orderAmount?: Amount;
};

export type OrderPricingRow = OrderedProductRow & {
  isTimePrice?: Flag;
  /** The orders hold the SKU at different prices. */
  hasMixedOrderPrice?: Flag;
  lastPurchasePrice?: Amount;
  shopSalePrice?: Amount;
  salePrice?: Amount;
  /** The highest, where the orders differ. */
  orderUnitPrice?: Amount;
  minOrderUnitPrice?: Amount;
  avgOrderUnitPrice?: Amount;
  groupPrices?: PagedResult<GroupPrice>;
  groupOrderPrices?: PagedResult<GroupPrice & { minPrice?: Amount; maxPrice?: Amount; quantity?: Amount }>;
};

export type GroupPrice = { name?: Text; code?: Text; price?: Amount };

import type { OrderItemRecord, OrderRecord } from '@/frame/api/orders';
import type { PagedResult } from '@/frame/values';

/** Any field may be missing, and the server's numbers may come as text. */
type Text = string | null;
type Amount = number | string | null;

/** A product line in any of the card queues. */
export type PreviewLine = OrderItemRecord & {
  name?: Text;
  title?: Text;
  orderQuantity?: Amount;
  returnQuantity?: Amount;
  receivedQuantity?: Amount;
};

/** An order, an exception, a receipt difference or a return: each fills the fields that it knows. */
export type OrderCardRecord = OrderRecord & {
  orderId?: Amount;
  returnNo?: Text;
  exceptionNo?: Text;
  receiveConfirmStatusText?: Text;
  customerCode?: Text;
  supplierName?: Text;
  phone?: Text;
  receivedAt?: Text;
  confirmedAt?: Text;
  orderDate?: Text;
  receivableAmount?: Amount;
  refundAmount?: Amount;
  amount?: Amount;
  itemPreview?: PagedResult<PreviewLine>;
  orderItems?: PagedResult<PreviewLine>;
  details?: PagedResult<PreviewLine>;
  skuSpeciesCount?: Amount;
  itemCount?: Amount;
  orderQuantity?: Amount;
  quantity?: Amount;
};

/** One SKU, as both product queues have it. */
export type OrderedProduct = {
  productId?: Amount;
  skuId?: Amount;
  productName?: Text;
  skuName?: Text;
  skuCode?: Text;
  productCode?: Text;
  orderCount?: Amount;
  orderQuantity?: Amount;
};

export type OrderProductSummaryRow = OrderedProduct & {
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

export type OrderPricingRow = OrderedProduct & {
  isTimePrice?: Amount | boolean;
  /** The orders hold the SKU at different prices. */
  hasMixedOrderPrice?: Amount | boolean;
  lastPurchasePrice?: Amount;
  shopSalePrice?: Amount;
  salePrice?: Amount;
  /** The highest, where the orders differ. */
  orderUnitPrice?: Amount;
  minOrderUnitPrice?: Amount;
  avgOrderUnitPrice?: Amount;
  groupPrices?: PagedResult<GroupPrice>;
  groupOrderPrices?: PagedResult<GroupOrderPrice>;
};

export type GroupPrice = { name?: Text; code?: Text; price?: Amount };
type GroupOrderPrice = GroupPrice & { minPrice?: Amount; maxPrice?: Amount; quantity?: Amount };

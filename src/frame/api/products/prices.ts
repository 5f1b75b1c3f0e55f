import type { Amount, Id, Text } from '../fields';

/** A price that is valid for everybody, a group of customers or one of them. */
export type PriceRuleRecord = {
  id?: Id;
  ruleId?: Id;
  skuName?: Text;
  /** "all", "customer_group", "customer" or "sku_default". */
  targetType?: Text;
  targetName?: Text;
  targetCode?: Text;
  /** 1 while it is active. */
  status?: Amount;
  price?: Amount;
  priority?: Amount;
  startAt?: Text;
  endAt?: Text;
};

/** One change of a price that somebody was quoted. */
export type QuoteHistoryRecord = {
  id?: Id;
  productName?: Text;
  quoteNo?: Text;
  skuCode?: Text;
  action?: Text;
  quoteObjectName?: Text;
  source?: Text;
  previousPrice?: Amount;
  price?: Amount;
  categoryName?: Text;
  unitName?: Text;
  createdAt?: Text;
};

/** How many prices of one kind an SKU has, and between which values. */
export type PriceCell = { count?: Amount; minPrice?: Amount; maxPrice?: Amount };

/** All prices of one SKU. */
export type QuoteSummaryRecord = {
  id?: Id;
  skuId?: Id;
  productId?: Id;
  productName?: Text;
  skuName?: Text;
  skuCode?: Text;
  /** 1 on the shelf. */
  status?: Amount;
  salePrice?: Amount;
  shopPrice?: Amount;
  customerPrices?: PriceCell | null;
  customerGroupPrices?: PriceCell | null;
  groupDiscountPrices?: PriceCell | null;
  categoryName?: Text;
  unitName?: Text;
};

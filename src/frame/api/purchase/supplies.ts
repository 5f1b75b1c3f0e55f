import type { Amount, Id, Text } from '../fields';

/** Who delivers an SKU to a customer. */
export type CustomerSupplyRecord = {
  id?: Id;
  customerId?: Id;
  supplierId?: Id;
  skuId?: Id;
  customerName?: Text;
  customerCode?: Text;
  customerRegion?: Text;
  /** "active" or "inactive". */
  status?: Text;
  supplierName?: Text;
  buyerName?: Text;
  productName?: Text;
  skuName?: Text;
  skuCode?: Text;
  unitName?: Text;
  remark?: Text;
};

/** How the customers of one region are served. */
export type RegionSupplyAreaRecord = {
  id?: Id;
  regionName?: Text;
  warehouseName?: Text;
  status?: Text;
  customerCount?: Amount;
  configuredItemCount?: Amount;
  customerGroupNames?: unknown;
};

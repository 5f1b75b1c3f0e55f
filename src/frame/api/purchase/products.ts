import { queryOptions } from '@tanstack/react-query';
import type { PagedResult } from '../../values';
import type { Amount, Flag, Id, Text } from '../fields';
import { purchaseApi } from './calls';

/** An SKU that can be purchased, with who delivers it. */
export type PurchaseProductRecord = {
  id?: Id;
  skuId?: Id;
  productName?: Text;
  name?: Text;
  skuName?: Text;
  skuCode?: Text;
  code?: Text;
  skuBarcode?: Text;
  unitName?: Text;
  defaultBuyerId?: Id;
  defaultBuyerName?: Text;
  supplierCount?: Amount;
  /** The server's own words for the suppliers. */
  supplierSummary?: Text;
  supplierItems?: PagedResult<SupplierItemRecord>;
};

/** On what terms a supplier delivers an SKU. */
export type SupplierItemRecord = {
  id?: Id;
  supplierId?: Id;
  supplierName?: Text;
  skuId?: Id;
  productName?: Text;
  skuName?: Text;
  skuCode?: Text;
  unitName?: Text;
  buyerId?: Id;
  /** "active" or "inactive". */
  status?: Text;
  isDefaultSupplier?: Flag;
  /** Delivers to the customers of all regions by itself. */
  isDefaultDirect?: Flag;
  directRegions?: Text;
  supplierPrice?: Amount;
  lastSupplierPrice?: Amount;
  marketInquiryPrice?: Amount;
  /** How much of the SKU is purchased here, in percent. */
  purchasePercent?: Amount;
  remark?: Text;
};

type PurchaseProductSearch = { supplierId?: number; buyerId?: number; keyword: string };

/** What a task or an order can take. */
export const purchaseProducts = ({ supplierId, buyerId, keyword }: PurchaseProductSearch) =>
  queryOptions({
    queryKey: ['purchase', 'operation-products', supplierId, buyerId, keyword],
    queryFn: () =>
      purchaseApi.products({ supplierId, buyerId, keyword: keyword.trim(), status: 1, page: 1, pageSize: 20 }),
  });

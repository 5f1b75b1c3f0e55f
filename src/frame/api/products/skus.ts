import { queryOptions } from '@tanstack/react-query';
import { firstPresent } from '../../firstPresent';
import { positiveId } from '../../positiveId';
import { display } from '../../values';
import type { Amount, Flag, Id, Text } from '../fields';
import { productApi } from './calls';
import { askedRow } from './askedRow';

/** What can be sold of a product: a variant with its own code, unit, price and stock. */
export type SkuRecord = {
  id?: Id;
  skuId?: Id;
  productId?: Id;
  productName?: Text;
  skuName?: Text;
  name?: Text;
  title?: Text;
  skuCode?: Text;
  productCode?: Text;
  code?: Text;
  barcode?: Text;
  skuBarcode?: Text;
  specValue?: Text;
  unitName?: Text;
  categoryName?: Text;
  mainImage?: Text;
  imageUrl?: Text;
  url?: Text;
  salePrice?: Amount;
  price?: Amount;
  marketPrice?: Amount;
  minOrderQuantity?: Amount;
  availableQuantity?: Amount;
  quantity?: Amount;
  /** The stock follows the warehouse, in place of a quantity that somebody enters. */
  autoStockEnabled?: Flag;
  isWeight?: Flag;
  sort?: Amount;
  /** 1 on the shelf, 0 off it. */
  status?: Amount;
  statusText?: Text;
  auditStatus?: Text;
  auditStatusText?: Text;
};

/** How an SKU is sold. */
export type SkuSetting = {
  salePrice: number;
  availableQuantity: number | null;
  status: 0 | 1;
  autoStockEnabled: 0 | 1;
};

/** Products to choose from name their SKU in the same ways. */
type Named = Pick<SkuRecord, 'skuId' | 'id' | 'productName' | 'name' | 'skuName'>;

export const skuIdOf = (sku: Named): number | undefined => positiveId(sku.skuId) ?? positiveId(sku.id);
export const productNameOf = (sku: Named) => display(firstPresent(sku, 'productName', 'name', 'skuName'));

/** An SKU has no call of its own: its list is asked for it. */
export const readSku = async (id: number) =>
  askedRow(await productApi.skus({ id, page: 1, pageSize: 50 }), id, skuIdOf);

export const skuDetail = (id: number) =>
  queryOptions({ queryKey: ['product', 'sku-detail', id], queryFn: () => readSku(id) });

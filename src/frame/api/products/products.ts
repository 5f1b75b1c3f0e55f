import { queryOptions } from '@tanstack/react-query';
import { firstPresent } from '../../firstPresent';
import { asArray, type PagedResult } from '../../values';
import { keysOf } from '../areas';
import type { Amount, Flag, Id, Text } from '../fields';
import { productApi } from './calls';
import type { SkuRecord } from './skus';

export type ProductRecord = {
  id?: Id;
  productId?: Id;
  name?: Text;
  productName?: Text;
  code?: Text;
  productCode?: Text;
  alias?: Text;
  barcode?: Text;
  unit?: Text;
  unitName?: Text;
  stockUnitName?: Text;
  categoryId?: Id;
  categoryName?: Text;
  taxRate?: Amount;
  sort?: Amount;
  /** 1 on the shelf, 0 off it; of a product that waits for approval also a word. */
  status?: Amount;
  statusText?: Text;
  auditStatus?: Text;
  auditStatusText?: Text;
  isTimePrice?: Flag;
  isPackage?: Flag;
  isBom?: Flag;
  description?: Text;
  mainImage?: Text;
  imageUrl?: Text;
  url?: Text;
  coverUrl?: Text;
  salePrice?: Amount;
  price?: Amount;
  skuCount?: Amount;
  skuTotal?: Amount;
  availableQuantity?: Amount;
  currentQuantity?: Amount;
  stockQuantity?: Amount;
  totalStock?: Amount;
  createdAt?: Text;
  updatedAt?: Text;
  skus?: PagedResult<SkuRecord>;
  skuList?: PagedResult<SkuRecord>;
  items?: PagedResult<SkuRecord>;
};

/** The whole product with all its SKUs; one without an id is new. */
export type ProductSaveBody = {
  name: string;
  code: string;
  alias?: string;
  unit?: string;
  barcode?: string;
  categoryId?: number;
  taxRate: number;
  sort: number;
  status: 0 | 1;
  isTimePrice: 0 | 1;
  isPackage: 0 | 1;
  isBom: 0 | 1;
  description?: string;
  mainImage?: string;
  skus: {
    id?: number;
    skuName: string;
    skuCode: string;
    unitName: string;
    specValue?: string;
    barcode?: string;
    salePrice: number;
    marketPrice?: number;
    minOrderQuantity: number;
    availableQuantity: number;
    sort: number;
    status: 0 | 1;
    autoStockEnabled: 0 | 1;
    isWeight: 0 | 1;
  }[];
};

/** The one cached product that its detail and its form read. */
export const productDetail = (id: number) =>
  queryOptions({ queryKey: ['product', 'product-detail', id], queryFn: () => productApi.detail(id) });

export const skusOf = (product: ProductRecord) => asArray(firstPresent(product, 'skus', 'skuList', 'items'));

/** Whether somebody has yet to approve it. */
export const isProductPending = (product: ProductRecord) =>
  String(firstPresent(product, 'auditStatus', 'status')).toLowerCase() === 'pending';

/** A product or an SKU that says nothing of it is on the shelf. */
export const isOnShelf = ({ status }: { status?: Amount }) => (status ?? '') === '' || Number(status) === 1;

/** What a product or an SKU costs before anybody's own price. */
export const salePriceOf = (sold: { salePrice?: Amount; price?: Amount }) => firstPresent(sold, 'salePrice', 'price');

/** A product with its variants, prices, pictures and comments, which all documents show. */
export const outdatedByProduct = keysOf(
  'product',
  'orders',
  'purchase',
  'warehouse',
  'customers',
  'choices',
  'workbench',
);

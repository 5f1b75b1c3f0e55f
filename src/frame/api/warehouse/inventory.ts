import { firstPresent } from '../../firstPresent';
import type { Amount, Id, Text } from '../fields';

/** What a warehouse holds of an SKU, or of one batch of it. */
export type InventoryBalanceRecord = {
  id?: Id;
  warehouseId?: Id;
  warehouseName?: Text;
  skuId?: Id;
  productId?: Id;
  productName?: Text;
  name?: Text;
  skuName?: Text;
  skuCode?: Text;
  productCode?: Text;
  code?: Text;
  skuBarcode?: Text;
  productBarcode?: Text;
  barcode?: Text;
  unitName?: Text;
  firstCategoryName?: Text;
  secondCategoryName?: Text;
  mainImage?: Text;
  productImage?: Text;
  imageUrl?: Text;
  batchNo?: Text;
  productionDate?: Text;
  expiryDate?: Text;
  locationId?: Id;
  locationPath?: Text;
  status?: Text;
  statusText?: Text;
  stockStatus?: Text;
  stockStatusText?: Text;
  inventoryStatus?: Text;
  inventoryStatusText?: Text;
  skuStatus?: Amount;
  skuStatusText?: Text;
  productStatus?: Amount;
  productStatusText?: Text;
  currentQuantity?: Amount;
  stockQuantity?: Amount;
  quantity?: Amount;
  availableQuantity?: Amount;
  canUseQuantity?: Amount;
  reservedQuantity?: Amount;
  minQuantity?: Amount;
  maxQuantity?: Amount;
  stockAmount?: Amount;
  unitCost?: Amount;
  costPrice?: Amount;
  latestUnitCost?: Amount;
  createdAt?: Text;
  updatedAt?: Text;
};

export const stockOnHand = (balance: InventoryBalanceRecord) =>
  firstPresent(balance, 'currentQuantity', 'stockQuantity', 'quantity');

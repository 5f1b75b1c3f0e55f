import type { Sku } from '../data/products';

export const productRecord = (sku: Sku) => ({
  skuId: sku.id,
  productId: sku.product.id,
  productCode: sku.product.code,
  productName: sku.product.name,
  productImage: sku.product.image,
  skuName: sku.skuName,
  skuCode: sku.skuCode,
  unitName: sku.unit.name,
  minOrderQuantity: sku.minOrderQuantity,
  stepQuantity: sku.stepQuantity,
});

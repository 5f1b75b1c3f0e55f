/*
 * Gives a product row its line of codes and the address of its detail page.
 */
import type { Href } from 'expo-router';
import type { OrderedProductRow } from '@/frame/api/orders/orderedProducts';
import { positiveId } from '@/frame/positiveId';
import { display, joinedTexts } from '@/frame/values';

/**
 * The product code is used when both SKU texts are missing.
 */
export function codeLineOf({ skuName, skuCode, productCode }: OrderedProductRow): string {
  return joinedTexts(' / ', skuName, skuCode) || display(productCode);
}

export function productDetailOf({ productId }: OrderedProductRow): Href | undefined {
  const id = positiveId(productId);
  // Without a valid id there is no link.
  return id ? { pathname: '/(app)/business/product-detail/[id]', params: { id } } : undefined;
}

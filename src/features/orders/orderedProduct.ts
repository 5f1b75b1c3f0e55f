import type { Href } from 'expo-router';
import type { OrderedProductRow } from '@/frame/api/orders/orderedProducts';
import { positiveId } from '@/frame/positiveId';
import { whenBuilt } from '@/frame/routes';
import { display } from '@/frame/values';

export function codeLineOf({ skuName, skuCode, productCode }: OrderedProductRow): string {
  return [skuName, skuCode].filter(Boolean).join(' / ') || display(productCode);
}

export function productDetailOf({ productId }: OrderedProductRow): Href | undefined {
  const id = positiveId(productId);
  return id ? whenBuilt('/(app)/business/product-detail/[id]', { id }) : undefined;
}

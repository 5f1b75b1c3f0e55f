import type { Href } from 'expo-router';
import { whenBuilt } from '@/frame/unbuiltRoutes';
import { display, recordIdOf } from '@/frame/values';
import type { OrderedProduct } from './queueRows';

export function codeLineOf({ skuName, skuCode, productCode }: OrderedProduct): string {
  return [skuName, skuCode].filter(Boolean).join(' / ') || display(productCode);
}

export function productDetailOf({ productId }: OrderedProduct): Href | undefined {
  const id = recordIdOf({ id: productId });
  return id ? whenBuilt('/(app)/business/product-detail/[id]', { id }) : undefined;
}

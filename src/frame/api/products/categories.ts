import { queryOptions } from '@tanstack/react-query';
import type { Id, Text } from '../fields';
import { productApi } from './calls';

export type ProductCategoryRecord = { id?: Id; name?: Text; label?: Text; code?: Text };

export const productCategories = queryOptions({
  queryKey: ['choices', 'product-categories'],
  queryFn: productApi.categories,
});

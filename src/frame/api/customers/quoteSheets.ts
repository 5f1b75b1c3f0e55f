import { queryOptions } from '@tanstack/react-query';
import type { PagedResult } from '../../values';
import type { Amount, Text } from '../fields';
import { customerApi } from './calls';

/** What a customer pays for one SKU. */
type CustomerQuoteRecord = {
  productName?: Text;
  skuName?: Text;
  skuCode?: Text;
  unitName?: Text;
  quotePrice?: Amount;
  /** Whose price it is: "customer", "customer_group" or "all"; anything else is the SKU's own. */
  priceSource?: Text;
};

export type CustomerQuoteSheet = {
  items?: PagedResult<CustomerQuoteRecord>;
  generatedAt?: Text;
};

export const customerQuoteSheet = (id: number) =>
  queryOptions({ queryKey: ['customers', 'quote-sheet', id], queryFn: () => customerApi.quoteSheet(id) });

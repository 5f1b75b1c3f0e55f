import { queryOptions } from '@tanstack/react-query';
import { allActive } from '../../allActive';
import type { Id, Text } from '../fields';
import { purchaseApi } from './calls';

/** Somebody who purchases for the company. */
export type PurchaseBuyerRecord = {
  id?: Id;
  name?: Text;
  nickname?: Text;
  account?: Text;
  code?: Text;
  phone?: Text;
};

/** Those who can be given something to purchase. */
export const activeBuyers = queryOptions({
  queryKey: ['choices', 'buyers'],
  queryFn: ({ signal }) => allActive(purchaseApi.buyers, signal),
});

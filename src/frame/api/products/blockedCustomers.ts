import { infiniteQueryOptions, queryOptions } from '@tanstack/react-query';
import { eachOnce } from '../../eachOnce';
import { positiveId } from '../../positiveId';
import { asArray, pageTotalOf, type PagedResult } from '../../values';
import { customerApi } from '../customers/calls';
import type { CustomerRecord } from '../customers/customers';
import { productApi } from './calls';

/** The id by which a customer is blocked and freed; without it neither is possible. */
export const customerIdOf = ({ customerId, id }: CustomerRecord) => positiveId(customerId ?? id);

const distinctCustomers = (customers: CustomerRecord[]) => eachOnce(customers.filter(customerIdOf), customerIdOf);

/** Whether others follow on the next page. Without a total, a full page has one after it. */
function hasMoreCustomers(reply: PagedResult<CustomerRecord>, knownCount: number, pageSize: number): boolean {
  const total = pageTotalOf(reply);
  return total ? knownCount < total : asArray(reply).length >= pageSize;
}

const pageSize = 50;

/** The whole list: a save replaces all of it, so nobody may be missing. */
async function allBlockedCustomers(productId: number, signal: AbortSignal): Promise<CustomerRecord[]> {
  let customers: CustomerRecord[] = [];
  for (let page = 1; ; page++) {
    const reply = await productApi.blockedCustomers(productId, { page, pageSize });
    const known = distinctCustomers([...customers, ...asArray(reply)]);
    const isNew = known.length > customers.length;
    customers = known;
    if (signal.aborted || !isNew || !hasMoreCustomers(reply, customers.length, pageSize)) return customers;
  }
}

/** The customers whose storefront hides the product. */
export const blockedCustomers = (productId: number) =>
  queryOptions({
    queryKey: ['product', 'blocked-customers', productId],
    queryFn: ({ signal }) => allBlockedCustomers(productId, signal),
  });

const candidatePageSize = 30;

/** The customers from whom something can be hidden, page after page. */
export const blockCandidates = (keyword: string) =>
  infiniteQueryOptions({
    queryKey: ['customers', 'block-candidates', keyword],
    queryFn: ({ pageParam: page }) =>
      customerApi.list({ keyword: keyword.trim(), page, pageSize: candidatePageSize, status: 'active' }),
    initialPageParam: 1,
    getNextPageParam: (reply, replies) => {
      const known = (pages: typeof replies) => distinctCustomers(pages.flatMap(asArray)).length;
      const isNew = known(replies) > known(replies.slice(0, -1));
      return isNew && hasMoreCustomers(reply, known(replies), candidatePageSize) ? replies.length + 1 : undefined;
    },
    select: ({ pages }) => distinctCustomers(pages.flatMap(asArray)),
  });

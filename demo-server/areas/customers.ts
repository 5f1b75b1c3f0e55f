import { contains, equal, mapPage, pageOf } from '../collection';
import { customersOf, type Customer } from '../data/customers';
import { get } from '../router';

/** A customer as the client reads it. */
const customerRecord = ({ group, area, ...customer }: Customer) => ({
  ...customer,
  status: 'active',
  groupName: group.name,
  groupCode: group.code,
  regionName: area.name,
});

export const routes = [
  get('/customer/list', 'erp:customer:view', ({ query, company }) =>
    mapPage(
      pageOf(customersOf(company), query, {
        status: equal(() => 'active'),
        keyword: contains(({ name, code, contactName, phone }) => [name, code, contactName, phone]),
      }),
      customerRecord,
    ),
  ),
];

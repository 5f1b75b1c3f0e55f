import { contains, equal, pageOf } from '../../collection';
import { buyersOf } from '../../data/buyers';
import { suppliersOf } from '../../data/suppliers';
import { get } from '../../router';

export const routes = [
  get('/purchase/suppliers', 'erp:supplier:view', ({ query, company }) =>
    pageOf(suppliersOf(company), query, {
      status: equal((supplier) => supplier.status),
      keyword: contains((supplier) => [supplier.name, supplier.code, supplier.contactName, supplier.phone]),
    }),
  ),
  get('/purchase/buyers', 'erp:purchase-buyer:view', ({ query, company }) =>
    pageOf(buyersOf(company), query, {
      status: equal((buyer) => buyer.status),
      keyword: contains((buyer) => [buyer.name, buyer.account, buyer.phone]),
    }),
  ),
];

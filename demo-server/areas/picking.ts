import { ordersOf } from '../data/sales';
import { get } from '../router';
import { sum } from '../values';

export const routes = [
  get('/warehouse/picking/progress', 'erp:picking:view', ({ company }) => {
    const open = ordersOf(company).filter(({ status }) => status === 'confirmed' || status === 'picking');
    const lines = open.flatMap(({ items }) => items);
    return {
      totalTaskCount: open.length,
      totalItemCount: lines.length,
      totalQuantity: sum(lines, ({ quantity }) => quantity),
    };
  }),
];

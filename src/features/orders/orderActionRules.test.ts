/*
 * Checks the rules by laying small changes over one pending order and comparing the names of the
 * actions that remain. The base order allows each action, so a row shows exactly what its change
 * takes away.
 */
import type { OrderRecord } from '@/frame/api/orders/orders';
import { orderActionRules, type OrderAction } from './orderActionRules';

/**
 * The first line has been returned in full, so the return hangs on the second line with its
 * quantity of 4.
 */
const order: OrderRecord = {
  status: 'pending',
  payStatus: 'cod_pending',
  outboundStatus: 'pending',
  unpaidAmount: '80.50',
  items: [{ quantity: 2.5, returnedQuantity: 2.5 }, { quantity: 4 }],
};
/**
 * The names keep the order in which the rules are declared, and toEqual compares order too, so the
 * lists written out below must follow it.
 */
const actions = Object.keys(orderActionRules) as OrderAction[];
/**
 * A null in the changes replaces the base value, while a field left out keeps it.
 */
const allowed = (changes: OrderRecord) =>
  actions.filter((action) => orderActionRules[action]({ ...order, ...changes }));
const allBut = (...missing: OrderAction[]) => actions.filter((action) => !missing.includes(action));

it.each<[OrderRecord, OrderAction[]]>([
  [{}, actions],
  [{ status: 'PENDING' }, actions],
  [{ status: 'confirmed' }, allBut('approve')],
  [{ status: 'picking', outboundStatus: 'partial' }, allBut('approve')],
  [{ status: 'picking', outboundStatus: 'completed' }, ['settlement', 'return', 'print', 'cancel']],
  [{ status: 'shipped', outboundStatus: 'completed' }, ['settlement', 'return', 'print', 'cancel']],
  [{ status: 'completed', payStatus: 'settled', unpaidAmount: 0 }, ['return', 'print']],
  [{ status: 'completed' }, ['settlement', 'return', 'print']],
  [{ status: 'cancelled' }, ['print']],
  // Only the status is read in any case.
  [{ payStatus: 'settled' }, allBut('settlement', 'edit', 'cancel')],
  [{ payStatus: 'Settled' }, actions],
  [{ outboundStatus: 'Completed' }, actions],
  [{ receiveConfirmStatus: 'pending' }, allBut('edit')],
  [{ receiveConfirmStatus: 'PENDING' }, actions],
  [{ paidAmount: '0.01' }, allBut('edit')],
  [{ paidAmount: 'unknown', unpaidAmount: 'unknown' }, allBut('edit', 'settlement')],
  [{ unpaidAmount: null }, allBut('settlement')],
  [{ items: null }, allBut('return')],
  [{ items: [{ quantity: 0.3, returnedQuantity: '0.3' }] }, allBut('return')],
])('a pending order with %j allows %j', (changes, expected) => {
  expect(allowed(changes)).toEqual(expected);
});

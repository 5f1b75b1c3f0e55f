import { figuresOf } from '@/frame/api/finance/figures';
import type { SettlementItem } from '@/frame/api/finance/settlements';
import { firstPresent } from '@/frame/firstPresent';

/** The total of an item, the settled part of it, and the open one. */
export function settlementFigures(item: SettlementItem) {
  const block = figuresOf(item.summary ?? item.bill ?? item);
  return {
    amount: firstPresent(block, 'amount', 'payableAmount', 'receivableAmount'),
    processed: firstPresent(block, 'paidAmount', 'processedAmount'),
    // Balances and suppliers' bills use the last two names.
    pending: firstPresent(block, 'unpaidAmount', 'pendingAmount', 'debtAmount', 'balanceDebt', 'unsettledAmount'),
  };
}

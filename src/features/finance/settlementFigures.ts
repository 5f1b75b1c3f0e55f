import { figuresOf } from '@/frame/api/finance/figures';
import type { SettlementItem } from '@/frame/api/finance/settlements';
import { firstPresent } from '@/frame/firstPresent';

/** What an item comes to, what of that is settled, and what is open. */
export function settlementFigures(item: SettlementItem) {
  const block = figuresOf(item.summary ?? item.bill ?? item);
  return {
    amount: firstPresent(block, 'amount', 'payableAmount', 'receivableAmount'),
    processed: firstPresent(block, 'paidAmount', 'processedAmount'),
    // The last two are how balances and suppliers' bills say it.
    pending: firstPresent(block, 'unpaidAmount', 'pendingAmount', 'debtAmount', 'balanceDebt', 'unsettledAmount'),
  };
}

import type { PurchaseOrderRecord } from '@/frame/api/purchase/orders';
import { firstPresent } from '@/frame/firstPresent';
import { money } from '@/frame/values';
import { AppText } from '@/ui/AppText';

export function AmountPayable({ order }: { order: PurchaseOrderRecord }) {
  return <AppText weight="bold">{money(firstPresent(order, 'payableAmount', 'totalAmount'))}</AppText>;
}

import { orderDetail } from '@/frame/api/orders/orders';
import { Permissions, type PermissionCode } from '@/frame/permissions';
import type { RecordTexts } from '@/ui/PageScreen';
import { useRecordToChange } from '@/ui/useRecordToChange';

/** The order behind a form that changes a part of it, which takes a `right` of its own. */
export const useOrderToChange = (orderId: number, right: PermissionCode, texts: RecordTexts) =>
  useRecordToChange({
    id: orderId,
    read: orderDetail(orderId),
    writes: ['order', orderId],
    rights: [Permissions.orderView, right],
    texts,
    page: { pathname: '/(app)/order/[id]', params: { id: orderId } },
    list: '/(app)/(tabs)/orders',
  });

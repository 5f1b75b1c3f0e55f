import { orderDetail } from '@/frame/api/orders/orders';
import { Permissions, type PermissionCode } from '@/frame/permissions';
import type { MessageKey } from '@/i18n/messages';
import { useRecordToChange } from '@/ui/useRecordToChange';

/** The order behind a form that changes a part of it. `noRight` is said to an account without the `right`. */
export const useOrderToChange = (orderId: number, right: PermissionCode, noRight: MessageKey) =>
  useRecordToChange({
    id: orderId,
    read: orderDetail(orderId),
    writes: ['order', orderId],
    rights: [Permissions.orderView, right],
    texts: { noRight, noRecord: 'orders.operation.validation.invalidOrderId' },
    page: { pathname: '/(app)/order/[id]', params: { id: orderId } },
    list: '/(app)/(tabs)/orders',
  });

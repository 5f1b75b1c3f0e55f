import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { useCanAccess } from '@/frame/access';
import { orderDetail } from '@/frame/api/orders/orders';
import { Permissions, type PermissionCode } from '@/frame/permissions';
import type { MessageKey } from '@/i18n/messages';
import { useRecordRefusal, type PageScreenProps } from '@/ui/PageScreen';
import { loadStateOf } from '@/ui/QueryState';
import { useFreshRecord } from '@/ui/useFreshRecord';

/** The order behind a form that changes a part of it. `noRight` is said to an account without the `right`. */
export function useOrderToChange(orderId: number, right: PermissionCode, noRight: MessageKey) {
  const router = useRouter();
  const canView = useCanAccess([Permissions.orderView]);
  const canChange = useCanAccess([right]);
  const refusal = useRecordRefusal(canView && canChange, orderId, {
    noRight,
    noRecord: 'orders.operation.validation.invalidOrderId',
  });
  const enabled = !refusal;
  const detail = useQuery({ ...orderDetail(orderId), enabled });
  const first = useFreshRecord(detail, ['order', orderId]);

  const address = { pathname: '/(app)/order/[id]', params: { id: orderId } } as const;
  return {
    enabled,
    page: { parent: refusal ? '/(app)/(tabs)/orders' : address, refusal } satisfies Partial<PageScreenProps>,
    detail,
    loadState: loadStateOf(first.data === undefined ? first : detail),
    /** As it stands now; empty until the form can be filled. */
    order: (first.data && detail.data) ?? {},
    /** As the form was filled from it. */
    firstOrder: first.data ?? {},
    /** Leads back to its detail, which mostly lies right under the form. */
    backToOrder: () => router.dismissTo(address),
  };
}

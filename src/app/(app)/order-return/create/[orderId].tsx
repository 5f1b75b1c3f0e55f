import { useLocalSearchParams } from 'expo-router';
import { OrderReturnCreateScreen } from '@/features/orders/returns/OrderReturnCreateScreen';
import { positiveId } from '@/ui/useRouteParams';

export default function OrderReturnCreateRoute() {
  return <OrderReturnCreateScreen orderId={positiveId(useLocalSearchParams<{ orderId?: string }>().orderId) ?? 0} />;
}

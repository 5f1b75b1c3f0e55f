import { useLocalSearchParams } from 'expo-router';
import { OrderReturnCreateScreen } from '@/features/orders/returns/OrderReturnCreateScreen';
import { positiveId } from '@/frame/positiveId';

export default function OrderReturnCreateRoute() {
  return <OrderReturnCreateScreen orderId={positiveId(useLocalSearchParams<{ orderId?: string }>().orderId) ?? 0} />;
}

import { useLocalSearchParams } from 'expo-router';
import { OrderOutboundScreen } from '@/features/orders/dispatch/OrderOutboundScreen';
import { positiveId } from '@/frame/positiveId';

export default function OrderOutboundRoute() {
  return <OrderOutboundScreen orderId={positiveId(useLocalSearchParams<{ id?: string }>().id) ?? 0} />;
}

import { useLocalSearchParams } from 'expo-router';
import { OrderDetailScreen } from '@/features/orders/OrderDetailScreen';
import { positiveId } from '@/frame/positiveId';

export default function OrderDetailRoute() {
  return <OrderDetailScreen id={positiveId(useLocalSearchParams<{ id?: string }>().id) ?? 0} />;
}

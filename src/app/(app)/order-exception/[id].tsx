import { useLocalSearchParams } from 'expo-router';
import { OrderExceptionDetailScreen } from '@/features/orders/OrderExceptionDetailScreen';
import { positiveId } from '@/frame/positiveId';

export default function OrderExceptionDetailRoute() {
  return <OrderExceptionDetailScreen id={positiveId(useLocalSearchParams<{ id?: string }>().id) ?? 0} />;
}

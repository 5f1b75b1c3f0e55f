import { useLocalSearchParams } from 'expo-router';
import { OrderExceptionDetailScreen } from '@/features/orders/OrderExceptionDetailScreen';
import { positiveId } from '@/ui/useRouteParams';

export default function OrderExceptionDetailRoute() {
  return <OrderExceptionDetailScreen id={positiveId(useLocalSearchParams<{ id?: string }>().id) ?? 0} />;
}

import { useLocalSearchParams } from 'expo-router';
import { OrderReturnDetailScreen } from '@/features/orders/returns/OrderReturnDetailScreen';
import { positiveId } from '@/frame/positiveId';

export default function OrderReturnDetailRoute() {
  return <OrderReturnDetailScreen id={positiveId(useLocalSearchParams<{ id?: string }>().id) ?? 0} />;
}

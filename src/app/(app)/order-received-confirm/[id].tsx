import { useLocalSearchParams } from 'expo-router';
import { OrderReceivedConfirmDetailScreen } from '@/features/orders/OrderReceivedConfirmDetailScreen';
import { positiveId } from '@/frame/positiveId';

export default function OrderReceivedConfirmDetailRoute() {
  return <OrderReceivedConfirmDetailScreen id={positiveId(useLocalSearchParams<{ id?: string }>().id) ?? 0} />;
}

import { useLocalSearchParams } from 'expo-router';
import { OrderAddressEditScreen } from '@/features/orders/dispatch/OrderAddressEditScreen';
import { positiveId } from '@/frame/positiveId';

export default function OrderAddressEditRoute() {
  return <OrderAddressEditScreen orderId={positiveId(useLocalSearchParams<{ id?: string }>().id) ?? 0} />;
}

import { useLocalSearchParams } from 'expo-router';
import { OrderFormScreen } from '@/features/orders/form/OrderFormScreen';

export default function OrderEditRoute() {
  const { id } = useLocalSearchParams<{ id?: string }>();
  return <OrderFormScreen key={id} orderId={id} />;
}

import { OrderFormScreen } from '@/features/orders/form/OrderFormScreen';

export default function OrderCreateRoute() {
  return <OrderFormScreen />;
}

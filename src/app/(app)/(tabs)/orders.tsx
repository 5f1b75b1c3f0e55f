import { OrdersOverviewScreen } from '@/features/orders/OrdersOverviewScreen';

export default function OrdersRoute() {
  return <OrdersOverviewScreen />;
}

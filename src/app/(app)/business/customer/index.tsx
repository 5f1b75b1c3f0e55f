import { CustomerHubScreen } from '@/features/customers/CustomerHubScreen';

export default function CustomerBusinessRoute() {
  return <CustomerHubScreen />;
}

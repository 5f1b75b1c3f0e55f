import { CustomerCapitalListScreen } from '@/features/finance/capital/CustomerCapitalListScreen';

export default function CustomerCapitalListRoute() {
  return <CustomerCapitalListScreen />;
}

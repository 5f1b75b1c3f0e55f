import { FinanceOverviewScreen } from '@/features/finance/FinanceOverviewScreen';

export default function FinanceRoute() {
  return <FinanceOverviewScreen />;
}

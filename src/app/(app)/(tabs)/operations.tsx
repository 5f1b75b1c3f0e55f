import { OperationsOverviewScreen } from '@/features/operations/OperationsOverviewScreen';

export default function OperationsRoute() {
  return <OperationsOverviewScreen />;
}

import { FinanceModuleScreen } from '@/features/finance/FinanceModuleScreen';

export default function DriverFinanceRoute() {
  return <FinanceModuleScreen mode="driver" />;
}

import { FinanceModuleScreen } from '@/features/finance/FinanceModuleScreen';

export default function AccountPeriodFinanceRoute() {
  return <FinanceModuleScreen mode="accountPeriod" />;
}

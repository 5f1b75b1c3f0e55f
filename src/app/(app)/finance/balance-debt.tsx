import { FinanceModuleScreen } from '@/features/finance/FinanceModuleScreen';

export default function BalanceDebtFinanceRoute() {
  return <FinanceModuleScreen mode="balanceDebt" />;
}

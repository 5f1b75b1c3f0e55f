import { FinanceModuleScreen } from '@/features/finance/FinanceModuleScreen';

export default function CustomerBillFinanceRoute() {
  return <FinanceModuleScreen mode="customerBill" />;
}

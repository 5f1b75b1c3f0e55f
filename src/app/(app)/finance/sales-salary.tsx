import { FinanceModuleScreen } from '@/features/finance/FinanceModuleScreen';

export default function SalesSalaryFinanceRoute() {
  return <FinanceModuleScreen mode="salesSalary" />;
}

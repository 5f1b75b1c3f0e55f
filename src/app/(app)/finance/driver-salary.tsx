import { FinanceModuleScreen } from '@/features/finance/FinanceModuleScreen';

export default function DriverSalaryFinanceRoute() {
  return <FinanceModuleScreen mode="driverSalary" />;
}

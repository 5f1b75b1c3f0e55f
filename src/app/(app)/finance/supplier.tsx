import { FinanceModuleScreen } from '@/features/finance/FinanceModuleScreen';

export default function SupplierFinanceRoute() {
  return <FinanceModuleScreen mode="supplier" />;
}

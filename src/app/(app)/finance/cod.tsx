import { FinanceModuleScreen } from '@/features/finance/FinanceModuleScreen';

export default function CodFinanceRoute() {
  return <FinanceModuleScreen mode="cod" />;
}

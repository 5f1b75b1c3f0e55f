import { FinanceModuleScreen } from '@/features/finance/FinanceModuleScreen';

export default function TradeRecordFinanceRoute() {
  return <FinanceModuleScreen mode="tradeRecord" />;
}

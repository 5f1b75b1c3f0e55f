import { useLocalSearchParams } from 'expo-router';
import { StockCheckExecuteScreen } from '@/features/warehouse/stockForms/StockCheckExecuteScreen';
import { positiveId } from '@/frame/positiveId';

export default function StockCheckExecuteRoute() {
  return <StockCheckExecuteScreen id={positiveId(useLocalSearchParams<{ id?: string }>().id) ?? 0} />;
}

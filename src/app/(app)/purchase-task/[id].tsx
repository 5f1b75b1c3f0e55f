import { useLocalSearchParams } from 'expo-router';
import { PurchaseTaskDetailScreen } from '@/features/purchase/tasks/PurchaseTaskDetailScreen';
import { positiveId } from '@/frame/positiveId';

export default function PurchaseTaskDetailRoute() {
  return <PurchaseTaskDetailScreen id={positiveId(useLocalSearchParams<{ id?: string }>().id) ?? 0} />;
}

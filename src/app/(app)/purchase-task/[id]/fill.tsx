import { useLocalSearchParams } from 'expo-router';
import { PurchaseTaskFillScreen } from '@/features/purchase/tasks/PurchaseTaskFillScreen';
import { positiveId } from '@/frame/positiveId';

export default function PurchaseTaskFillRoute() {
  return <PurchaseTaskFillScreen id={positiveId(useLocalSearchParams<{ id?: string }>().id) ?? 0} />;
}

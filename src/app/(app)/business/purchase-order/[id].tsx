import { useLocalSearchParams } from 'expo-router';
import { PurchaseOrderDetailScreen } from '@/features/purchase/PurchaseOrderDetailScreen';
import { positiveId } from '@/frame/positiveId';

export default function PurchaseOrderDetailRoute() {
  return <PurchaseOrderDetailScreen id={positiveId(useLocalSearchParams<{ id?: string }>().id) ?? 0} />;
}

import { useLocalSearchParams } from 'expo-router';
import { PurchaseReturnDetailScreen } from '@/features/purchase/PurchaseReturnDetailScreen';
import { positiveId } from '@/frame/positiveId';

export default function PurchaseReturnDetailRoute() {
  return <PurchaseReturnDetailScreen id={positiveId(useLocalSearchParams<{ id?: string }>().id) ?? 0} />;
}

import { useLocalSearchParams } from 'expo-router';
import { PurchaseHistoryDetailScreen } from '@/features/purchase/PurchaseHistoryDetailScreen';
import { positiveId } from '@/frame/positiveId';

export default function PurchaseHistoryDetailRoute() {
  return (
    <PurchaseHistoryDetailScreen
      productId={positiveId(useLocalSearchParams<{ productId?: string }>().productId) ?? 0}
    />
  );
}

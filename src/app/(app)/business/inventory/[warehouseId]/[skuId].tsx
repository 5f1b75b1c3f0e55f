import { useLocalSearchParams } from 'expo-router';
import { InventoryDetailScreen } from '@/features/warehouse/InventoryDetailScreen';
import { positiveId } from '@/frame/positiveId';

export default function InventoryDetailRoute() {
  const params = useLocalSearchParams<{ warehouseId?: string; skuId?: string }>();
  return (
    <InventoryDetailScreen warehouseId={positiveId(params.warehouseId) ?? 0} skuId={positiveId(params.skuId) ?? 0} />
  );
}

import { useLocalSearchParams } from 'expo-router';
import { PickingDetailScreen } from '@/features/warehouse/picking/PickingDetailScreen';
import { positiveId } from '@/frame/positiveId';

export default function PickingDetailRoute() {
  return <PickingDetailScreen id={positiveId(useLocalSearchParams<{ id?: string }>().id) ?? 0} />;
}

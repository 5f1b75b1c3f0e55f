import { useLocalSearchParams } from 'expo-router';
import { PickingExecuteScreen } from '@/features/warehouse/picking/PickingExecuteScreen';
import { positiveId } from '@/frame/positiveId';

export default function PickingExecuteRoute() {
  return <PickingExecuteScreen id={positiveId(useLocalSearchParams<{ id?: string }>().id) ?? 0} />;
}

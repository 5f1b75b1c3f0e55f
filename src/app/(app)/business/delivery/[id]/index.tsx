import { useLocalSearchParams } from 'expo-router';
import { DeliveryTaskDetailScreen } from '@/features/delivery/DeliveryTaskDetailScreen';
import { positiveId } from '@/frame/positiveId';

export default function DeliveryTaskDetailRoute() {
  return <DeliveryTaskDetailScreen id={positiveId(useLocalSearchParams<{ id?: string }>().id) ?? 0} />;
}

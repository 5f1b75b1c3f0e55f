import { useLocalSearchParams } from 'expo-router';
import { DeliveryLocationReportScreen } from '@/features/delivery/DeliveryLocationReportScreen';
import { positiveId } from '@/frame/positiveId';

export default function DeliveryLocationRoute() {
  return <DeliveryLocationReportScreen id={positiveId(useLocalSearchParams<{ id?: string }>().id) ?? 0} />;
}

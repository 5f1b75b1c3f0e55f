import { useLocalSearchParams } from 'expo-router';
import { AlarmDetailScreen } from '@/features/alarms/AlarmDetailScreen';
import { alarmKindOf } from '@/features/alarms/alarmKinds';
import { InvalidAddressScreen } from '@/ui/PageScreen';
import { positiveId } from '@/ui/useRouteParams';

export default function AlarmDetailRoute() {
  const params = useLocalSearchParams<{ type?: string; id?: string }>();
  const kind = alarmKindOf(params.type);
  const id = positiveId(params.id);
  if (!kind || !id) {
    return (
      <InvalidAddressScreen
        title="operations.alarm.title.detail"
        description="operations.alarm.empty.invalidDetailRoute"
      />
    );
  }
  return <AlarmDetailScreen kind={kind} id={id} />;
}

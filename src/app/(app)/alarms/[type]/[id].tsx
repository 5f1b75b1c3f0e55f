import { useLocalSearchParams } from 'expo-router';
import { AlarmDetailScreen } from '@/features/alarms/AlarmDetailScreen';
import { alarmKinds } from '@/features/alarms/alarmKinds';
import { keyIn } from '@/frame/codes';
import { positiveId } from '@/frame/positiveId';
import { InvalidAddressScreen } from '@/ui/PageScreen';

export default function AlarmDetailRoute() {
  const params = useLocalSearchParams<{ type?: string; id?: string }>();
  const kind = keyIn(alarmKinds, params.type);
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

import { useLocalSearchParams } from 'expo-router';
import { alarmKindOf } from '@/features/alarms/alarmKinds';
import { AlarmListScreen } from '@/features/alarms/AlarmListScreen';
import { InvalidAddressScreen } from '@/ui/PageScreen';

export default function AlarmListRoute() {
  const kind = alarmKindOf(useLocalSearchParams<{ type?: string }>().type);
  if (!kind) {
    return (
      <InvalidAddressScreen title="operations.alarm.title.generic" description="operations.alarm.empty.invalidRoute" />
    );
  }
  return <AlarmListScreen kind={kind} />;
}

import { useLocalSearchParams } from 'expo-router';
import { alarmKinds } from '@/features/alarms/alarmKinds';
import { AlarmListScreen } from '@/features/alarms/AlarmListScreen';
import { keyIn } from '@/frame/codes';
import { InvalidAddressScreen } from '@/ui/PageScreen';

export default function AlarmListRoute() {
  const kind = keyIn(alarmKinds, useLocalSearchParams<{ type?: string }>().type);
  if (!kind) {
    return (
      <InvalidAddressScreen title="operations.alarm.title.generic" description="operations.alarm.empty.invalidRoute" />
    );
  }
  return <AlarmListScreen kind={kind} />;
}

import { useLocalSearchParams } from 'expo-router';
import { SettingsPanelScreen } from '@/features/settings/SettingsPanelScreen';

export default function SettingsPanelRoute() {
  const { panel } = useLocalSearchParams<{ panel?: string }>();
  return <SettingsPanelScreen panel={panel ?? ''} />;
}

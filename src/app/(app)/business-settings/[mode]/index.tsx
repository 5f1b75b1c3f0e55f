import { useLocalSearchParams } from 'expo-router';
import { SettingsPanelScreen } from '@/features/settings/SettingsPanelScreen';

export default function BusinessSettingPanelRoute() {
  const { mode = '' } = useLocalSearchParams<{ mode?: string }>();
  return <SettingsPanelScreen area="business-settings" panel={mode} />;
}

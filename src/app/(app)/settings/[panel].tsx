import { Redirect, useLocalSearchParams } from 'expo-router';
import { panelAddress, settingPanels } from '@/features/settings/settingPanels';
import { SettingsPanelScreen } from '@/features/settings/SettingsPanelScreen';
import { keyIn } from '@/frame/codes';

export default function SettingsPanelRoute() {
  const { panel = '' } = useLocalSearchParams<{ panel?: string }>();
  const name = keyIn(settingPanels, panel);
  if (name && settingPanels[name].area === 'business-settings') return <Redirect href={panelAddress(name)} />;
  return <SettingsPanelScreen area="settings" panel={panel} />;
}

import { BusinessSettingsHomeScreen } from '@/features/settings/BusinessSettingsHomeScreen';

export default function BusinessSettingsRoute() {
  return <BusinessSettingsHomeScreen />;
}

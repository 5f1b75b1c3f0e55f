import { useI18n } from '@/i18n/i18n';
import { PageScreen } from '@/ui/PageScreen';
import { SettingSection } from './SettingSection';

/** How the company is set up, without what is one's own. */
export function BusinessSettingsHomeScreen() {
  const { t } = useI18n();
  return (
    <PageScreen title={t('settings.business.title')} parent="/(app)/(tabs)/settings">
      <SettingSection area="business-settings" group="basicData" title={t('settings.groups.basicData')} />
      <SettingSection area="business-settings" group="delivery" title={t('settings.groups.deliveryData')} />
      <SettingSection area="business-settings" group="business" title={t('settings.groups.businessConfigReadOnly')} />
    </PageScreen>
  );
}

import { useCanAccess } from '@/frame/access';
import { useI18n } from '@/i18n/i18n';
import { PageScreen, useRefusal } from '@/ui/PageScreen';
import { SettingSection } from './SettingSection';
import { settingPanels } from './settingPanels';

const rights = Object.values(settingPanels).flatMap(({ area, right }) =>
  area === 'business-settings' && right ? [right] : [],
);

/** The settings of the company, without the person's own. */
export function BusinessSettingsHomeScreen() {
  const { t } = useI18n();
  const refusal = useRefusal([useCanAccess(rights), 'settings.business.noAccess']);
  return (
    <PageScreen title={t('settings.business.title')} parent="/(app)/(tabs)/settings" refusal={refusal}>
      <SettingSection area="business-settings" group="basicData" title={t('settings.groups.basicData')} />
      <SettingSection area="business-settings" group="delivery" title={t('settings.groups.deliveryData')} />
      <SettingSection area="business-settings" group="business" title={t('settings.groups.businessConfigReadOnly')} />
    </PageScreen>
  );
}

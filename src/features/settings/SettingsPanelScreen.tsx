import { useCanAccess } from '@/frame/access';
import { keyIn } from '@/frame/codes';
import { useI18n } from '@/i18n/i18n';
import { PageScreen, useRefusal } from '@/ui/PageScreen';
import { settingPanels, type PanelArea } from './settingPanels';

const invalid = {
  settings: 'settings.routeInvalid',
  'business-settings': 'settings.business.routeInvalid',
} as const;

/** The page of one panel, below the area that it belongs to. */
export function SettingsPanelScreen({ area, panel }: { area: PanelArea; panel: string }) {
  const { t } = useI18n();
  const name = keyIn(settingPanels, panel);
  const row = name && settingPanels[name];
  const refusal = useRefusal(
    [row?.area === area, invalid[area], 'address'],
    [useCanAccess(row?.right ? [row.right] : []), 'settings.business.noAccess'],
  );
  return (
    <PageScreen title={t(row?.label ?? 'settings.business.title')} parent="/(app)/(tabs)/settings" refusal={refusal}>
      {row?.content}
    </PageScreen>
  );
}

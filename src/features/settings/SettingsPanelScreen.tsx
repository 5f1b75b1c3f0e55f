import type { ReactNode } from 'react';
import { useCanAccess } from '@/frame/access';
import { keyIn } from '@/frame/codes';
import { useI18n } from '@/i18n/i18n';
import { PageScreen, useRefusal } from '@/ui/PageScreen';
import { BasicProfilePanel } from './BasicProfilePanel';
import { LanguagePanel } from './LanguagePanel';
import { PasswordPanel } from './PasswordPanel';
import { permissionForPanel, settingPanels, type SettingPanel } from './settingPanels';

const panels = {
  language: <LanguagePanel />,
  profile: <BasicProfilePanel />,
  password: <PasswordPanel />,
} satisfies Partial<Record<SettingPanel, ReactNode>>;

export function SettingsPanelScreen({ panel }: { panel: string }) {
  const { t } = useI18n();
  const hosted = keyIn(panels, panel);
  const permission = hosted && permissionForPanel(hosted);
  const allowed = useCanAccess(permission ? [permission] : []);

  const refusal = useRefusal(
    [hosted !== undefined, 'settings.routeInvalid', 'address'],
    [allowed, 'settings.business.noAccess'],
  );

  return (
    <PageScreen
      title={t(hosted ? settingPanels[hosted].label : 'settings.business.title')}
      parent="/(app)/(tabs)/settings"
      refusal={refusal}
    >
      {hosted && panels[hosted]}
    </PageScreen>
  );
}

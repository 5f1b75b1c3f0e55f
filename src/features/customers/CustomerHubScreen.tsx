import { isPermitted } from '@/frame/access';
import { useSessionStore } from '@/frame/session';
import { useI18n } from '@/i18n/i18n';
import { CardHead } from '@/ui/CardHead';
import { IconTile } from '@/ui/IconTile';
import { PageScreen, useRefusal } from '@/ui/PageScreen';
import { PressableCard } from '@/ui/PressableCard';
import { Colors } from '@/ui/theme';
import { customerQueues } from './customerQueues';

/** Links to each list of customers that the account may see. */
export function CustomerHubScreen() {
  const { t } = useI18n();
  const granted = useSessionStore((session) => session.permissions);
  const permitted = Object.entries(customerQueues).filter(([, { view }]) => isPermitted(granted, [view]));
  return (
    <PageScreen title={t('customers.hub.title')} refusal={useRefusal([permitted.length > 0, 'customers.hub.noAccess'])}>
      {permitted.map(([queue, { Icon, title, description }]) => (
        <PressableCard key={queue} detail={{ pathname: '/(app)/business/customer-queue/[queue]', params: { queue } }}>
          <CardHead
            start={<IconTile Icon={Icon} fill={Colors.light.accentSoft} />}
            title={t(title)}
            lines={[t(description)]}
          />
        </PressableCard>
      ))}
    </PageScreen>
  );
}

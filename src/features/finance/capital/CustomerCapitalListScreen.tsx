import { useCanAccess } from '@/frame/access';
import { Permissions } from '@/frame/permissions';
import { useI18n } from '@/i18n/i18n';
import { PageScreen, useRefusal } from '@/ui/PageScreen';
import { useReadAnew } from '@/ui/settlesOffline';
import { FinanceList } from '../FinanceList';
import { customerCapitals } from '../lists/customerCapitals';

export function CustomerCapitalListScreen() {
  const { t } = useI18n();
  const readAnew = useReadAnew(['finance', customerCapitals.key]);
  const canView = useCanAccess([Permissions.financeCustomerCapitalView]);
  return (
    <PageScreen
      title={t('finance.title.customerCapital')}
      parent="/(app)/(tabs)/finance"
      refusal={useRefusal([canView, 'finance.customerCapital.permission.view'])}
      onRefresh={readAnew}
      refreshLabel={t('finance.customerCapital.refresh.pull')}
      refreshingLabel={t('finance.customerCapital.refresh.syncing')}
    >
      <FinanceList list={customerCapitals} />
    </PageScreen>
  );
}

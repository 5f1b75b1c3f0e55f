import { router } from 'expo-router';
import Plus from 'lucide/dist/esm/icons/plus.mjs';
import { useCanAccess } from '@/frame/access';
import { Permissions } from '@/frame/permissions';
import { useI18n } from '@/i18n/i18n';
import { HeaderIconButton } from '@/ui/AppTopBar';
import { PageScreen } from '@/ui/PageScreen';
import { useReadAnew } from '@/ui/settlesOffline';
import { InvoiceListContent } from './InvoiceListContent';

export function InvoiceListScreen() {
  const { t } = useI18n();
  const readAnew = useReadAnew(['finance', 'invoice-requests']);
  const canView = useCanAccess([Permissions.invoiceView]);
  const canCreate = useCanAccess([Permissions.invoiceCreate]);
  return (
    <PageScreen
      title={t('finance.invoice.title.list')}
      parent="/(app)/(tabs)/finance"
      right={
        canCreate ? (
          <HeaderIconButton
            Icon={Plus}
            accessibilityLabel={t('finance.invoice.action.create')}
            onPress={() => router.push('/(app)/finance/invoices/create')}
          />
        ) : null
      }
      onRefresh={canView ? readAnew : undefined}
    >
      <InvoiceListContent />
    </PageScreen>
  );
}

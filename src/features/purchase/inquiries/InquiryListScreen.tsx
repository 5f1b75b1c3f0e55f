import { router } from 'expo-router';
import Plus from 'lucide/dist/esm/icons/plus.mjs';
import { useCanAccess } from '@/frame/access';
import { Permissions } from '@/frame/permissions';
import { useI18n } from '@/i18n/i18n';
import { HeaderIconButton } from '@/ui/AppTopBar';
import { ListScreen } from '@/ui/ListScreen';
import { inquiryList } from '../lists';

export function InquiryListScreen() {
  const { t } = useI18n();
  const canCreate = useCanAccess([Permissions.purchaseInquiryCreate]);
  return (
    <ListScreen
      list={{ ...inquiryList, title: 'purchase.inquiry.title.list', empty: 'purchase.inquiry.empty.products' }}
      cacheKey={['purchase', 'inquiry']}
      noRight="purchase.inquiry.permission.view"
      search="purchase.inquiry.placeholder.searchProductSku"
      parent="/(app)/business/purchase"
      right={
        canCreate ? (
          <HeaderIconButton
            Icon={Plus}
            accessibilityLabel={t('purchase.inquiry.action.create')}
            onPress={() => router.push('/(app)/business/purchase/inquiry/create')}
          />
        ) : null
      }
    />
  );
}

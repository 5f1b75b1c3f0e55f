import { useQuery } from '@tanstack/react-query';
import { useCanAccess } from '@/frame/access';
import { salePriceOf } from '@/frame/api/products/products';
import { skuDetail } from '@/frame/api/products/skus';
import { Permissions } from '@/frame/permissions';
import { display, money, quantity } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { FactsCard } from '@/ui/FactsCard';
import { useRecordRefusal } from '@/ui/PageScreen';
import { RecordActions } from '@/ui/RecordActions';
import { RecordScreen } from '@/ui/RecordScreen';
import { shelfStatusOf, shelfTexts, stockModeTexts, switchOf } from './skuRules';

export function SkuDetailScreen({ id }: { id: number }) {
  const { t } = useI18n();
  const refusal = useRecordRefusal(useCanAccess([Permissions.productSkuView]), id, {
    noRight: 'details.productMaintenance.permission.skuView',
    noRecord: 'details.productMaintenance.empty.skuNotFound',
    reason: 'address',
  });
  const sku = useQuery({ ...skuDetail(id), enabled: !refusal });

  return (
    <RecordScreen
      title={t('details.productMaintenance.title.skuDetail')}
      parent="/(app)/business/product/sku"
      refusal={refusal}
      query={sku}
      notFound={t('details.productMaintenance.empty.skuNotFound')}
      footer={() => (
        <RecordActions
          record={['sku', id]}
          actions={{
            edit: {
              label: t('details.productMaintenance.action.editSkuSettings'),
              right: Permissions.productSkuUpdate,
              href: { pathname: '/(app)/business/product/sku/edit/[id]', params: { id } },
            },
          }}
        />
      )}
    >
      {(record) => (
        <FactsCard
          title={display(record.productName)}
          facts={[
            [t('details.productMaintenance.field.skuName'), display(record.skuName)],
            [t('details.productMaintenance.field.skuCode'), display(record.skuCode)],
            [t('details.productMaintenance.field.salePrice'), money(salePriceOf(record))],
            [t('details.productMaintenance.field.availableQuantity'), quantity(record.availableQuantity)],
            [t('details.productMaintenance.field.stockMode'), t(stockModeTexts[switchOf(record.autoStockEnabled)])],
            [t('details.productMaintenance.field.status'), t(shelfTexts[shelfStatusOf(record)])],
          ]}
        />
      )}
    </RecordScreen>
  );
}

import { useState } from 'react';
import { useCanAccess } from '@/frame/access';
import { productApi } from '@/frame/api/products/calls';
import { outdatedByProduct } from '@/frame/api/products/products';
import { Permissions } from '@/frame/permissions';
import { display } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { AppText } from '@/ui/AppText';
import { PageScreen, useRefusal } from '@/ui/PageScreen';
import { RecordActions } from '@/ui/RecordActions';
import { SpokenText } from '@/ui/SpokenText';
import { SurfaceCard } from '@/ui/SurfaceCard';

/** Has the server give each product without a main picture the first of its gallery. */
export function QuickAssociateScreen() {
  const { t } = useI18n();
  const refusal = useRefusal([
    useCanAccess([Permissions.productImageUpdate]),
    'details.productMaintenance.permission.productImageUpdate',
  ]);
  const [count, setCount] = useState<string>();

  return (
    <PageScreen
      title={t('details.productMaintenance.title.quickAssociateProductImages')}
      parent="/(app)/business/product/image"
      refusal={refusal}
      footer={
        <RecordActions
          record={['product-images', 'all']}
          refresh={outdatedByProduct}
          actions={{
            associate: {
              label: t('details.productMaintenance.action.startQuickAssociation'),
              sheet: {
                title: t('details.productMaintenance.confirm.quickAssociateTitle'),
                description: t('details.productMaintenance.confirm.quickAssociateDescription'),
                confirmLabel: t('details.productMaintenance.action.associate'),
              },
              write: {
                run: async () => {
                  setCount(undefined);
                  return productApi.quickAssociateImages();
                },
                afterwards: (reply: Awaited<ReturnType<typeof productApi.quickAssociateImages>>) =>
                  setCount(display(reply?.associatedCount, '0')),
              },
            },
          }}
        />
      }
    >
      <SurfaceCard>
        <AppText weight="bold">{t('details.productMaintenance.rule.associationTitle')}</AppText>
        <AppText size="sm" color="secondary">
          {t('details.productMaintenance.rule.associationDescription')}
        </AppText>
        {count === undefined ? null : (
          <SpokenText size="sm" weight="semibold" color="success" role="status">
            {t('details.productMaintenance.message.associatedCount', { count })}
          </SpokenText>
        )}
      </SurfaceCard>
    </PageScreen>
  );
}

import { useQuery } from '@tanstack/react-query';
import { useCanAccess } from '@/frame/access';
import { productImages } from '@/frame/api/products/images';
import { firstPresent } from '@/frame/firstPresent';
import { Permissions } from '@/frame/permissions';
import { display, quantity } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { FactsCard } from '@/ui/FactsCard';
import { useRecordRefusal } from '@/ui/PageScreen';
import { RecordActions } from '@/ui/RecordActions';
import { RecordScreen } from '@/ui/RecordScreen';
import { SectionHeader } from '@/ui/SectionHeader';
import { SurfaceCard } from '@/ui/SurfaceCard';
import { Gallery, MainImage } from './ProductImages';
import { galleryCountOf, galleryOf, mainImageOf } from './imageRules';

export function ImageDetailScreen({ productId }: { productId: number }) {
  const { t } = useI18n();
  const refusal = useRecordRefusal(useCanAccess([Permissions.productImageView]), productId, {
    noRight: 'details.productMaintenance.permission.productImageView',
    noRecord: 'details.productMaintenance.empty.productImageNotFound',
    reason: 'address',
  });
  const images = useQuery({ ...productImages(productId), enabled: !refusal });

  return (
    <RecordScreen
      title={t('details.productMaintenance.title.productImageDetail')}
      parent="/(app)/business/product/image"
      refusal={refusal}
      query={images}
      notFound={t('details.productMaintenance.empty.productImageNotFound')}
      footer={() => (
        <RecordActions
          record={['product-images', productId]}
          actions={{
            manage: {
              label: t('details.productMaintenance.action.manageProductImages'),
              right: Permissions.productImageUpdate,
              href: { pathname: '/(app)/business/product/images/edit/[id]', params: { id: productId } },
            },
          }}
        />
      )}
    >
      {(record) => (
        <>
          <FactsCard
            title={display(firstPresent(record, 'productName', 'name'))}
            facts={[
              [t('details.productMaintenance.field.productCode'), display(firstPresent(record, 'productCode', 'code'))],
              [t('details.productMaintenance.field.category'), display(record.categoryName)],
              [t('details.productMaintenance.field.galleryCount'), quantity(galleryCountOf(record))],
            ]}
          />
          <SurfaceCard>
            <SectionHeader title={t('details.productMaintenance.label.mainImage')} />
            <MainImage uri={mainImageOf(record)} />
          </SurfaceCard>
          <SurfaceCard>
            <SectionHeader title={t('details.productMaintenance.label.gallery')} />
            <Gallery images={galleryOf(record)} />
          </SurfaceCard>
        </>
      )}
    </RecordScreen>
  );
}

import ImagePlus from 'lucide/dist/esm/icons/image-plus.mjs';
import { router } from 'expo-router';
import { useCanAccess } from '@/frame/access';
import { productApi } from '@/frame/api/products/calls';
import { imagesProductId, type ProductImageRecord } from '@/frame/api/products/images';
import { firstPresent } from '@/frame/firstPresent';
import { Permissions } from '@/frame/permissions';
import { display, quantity } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { Button } from '@/ui/Button';
import { CardHead } from '@/ui/CardHead';
import { PressableCard } from '@/ui/PressableCard';
import { ProductPicture } from '@/ui/ProductPicture';
import { CatalogueListScreen } from '../CatalogueListScreen';
import { galleryCountOf, mainImageOf } from './imageRules';

export function ImageListScreen() {
  const { t } = useI18n();
  const canUpdate = useCanAccess([Permissions.productImageUpdate]);
  return (
    <CatalogueListScreen
      task="image"
      list={{
        view: Permissions.productImageView,
        title: 'details.productMaintenance.title.productImages',
        request: ({ keyword }, paging) => productApi.images({ keyword: keyword.trim(), ...paging }),
        keyOf: imagesProductId,
        card: (record) => <ImageCard record={record} />,
      }}
    >
      {canUpdate ? (
        <Button tone="secondary" onPress={() => router.push('/(app)/business/product/images/quick-associate')}>
          {t('details.productMaintenance.action.quickAssociateMainImages')}
        </Button>
      ) : null}
    </CatalogueListScreen>
  );
}

function ImageCard({ record }: { record: ProductImageRecord }) {
  const { t } = useI18n();
  const id = imagesProductId(record);
  return (
    <PressableCard
      detail={id ? { pathname: '/(app)/business/product/images/[id]', params: { id } } : undefined}
      detailLabel={t('details.productMaintenance.action.viewDetail')}
    >
      <CardHead
        start={<ProductPicture uri={mainImageOf(record)} size={72} Icon={ImagePlus} />}
        title={display(firstPresent(record, 'productName', 'name'))}
        lines={[
          `${display(firstPresent(record, 'productCode', 'code'))} · ${display(record.categoryName)}`,
          `${t('details.productMaintenance.label.gallery')} ${quantity(galleryCountOf(record))}`,
        ]}
      />
    </PressableCard>
  );
}

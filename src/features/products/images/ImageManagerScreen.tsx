import { useQuery } from '@tanstack/react-query';
import { useCanAccess } from '@/frame/access';
import { productImages } from '@/frame/api/products/images';
import { Permissions } from '@/frame/permissions';
import { useI18n } from '@/i18n/i18n';
import { useRecordRefusal } from '@/ui/PageScreen';
import { RecordScreen } from '@/ui/RecordScreen';
import { useFreshRecord } from '@/ui/useFreshRecord';
import { ImageEditor } from './ImageEditor';

export function ImageManagerScreen({ productId }: { productId: number }) {
  const { t } = useI18n();
  const refusal = useRecordRefusal(useCanAccess([Permissions.productImageView]), productId, {
    noRight: 'details.productMaintenance.permission.productImageView',
    noRecord: 'details.productMaintenance.empty.productImageNotFound',
    reason: 'address',
  });
  const images = useQuery({ ...productImages(productId), staleTime: 0, enabled: !refusal });
  // Each change sends the whole gallery back, so it must not be an old one.
  const opened = useFreshRecord(images, ['product-images', productId]);

  return (
    <RecordScreen
      title={t('details.productMaintenance.title.productImageManager')}
      parent={{ pathname: '/(app)/business/product/images/[id]', params: { id: productId } }}
      refusal={refusal}
      query={opened.data === undefined ? opened : images}
      notFound={t('details.productMaintenance.empty.productImageNotFound')}
    >
      {(record) => <ImageEditor productId={productId} record={record} readAt={images.dataUpdatedAt} />}
    </RecordScreen>
  );
}

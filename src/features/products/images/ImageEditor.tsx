import ImagePlus from 'lucide/dist/esm/icons/image-plus.mjs';
import Trash from 'lucide/dist/esm/icons/trash.mjs';
import { StyleSheet } from 'react-native';
import { useCanAccess } from '@/frame/access';
import type { ProductImageRecord } from '@/frame/api/products/images';
import { firstPresent } from '@/frame/firstPresent';
import { Permissions } from '@/frame/permissions';
import { display } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { Button } from '@/ui/Button';
import { CardHead } from '@/ui/CardHead';
import { InlineRow } from '@/ui/InlineRow';
import { SectionHeader } from '@/ui/SectionHeader';
import { SurfaceCard } from '@/ui/SurfaceCard';
import { Spacing } from '@/ui/theme';
import { galleryOf, mainImageOf } from './imageRules';
import { Gallery, MainImage } from './ProductImages';
import { useImageWrites } from './useImageWrites';

type Props = { productId: number; record: ProductImageRecord; readAt: number };

/** A product's pictures. Each change is written at once. */
export function ImageEditor({ productId, record, readAt }: Props) {
  const { t } = useI18n();
  const canUpdate = useCanAccess([Permissions.productImageUpdate]);
  const name = firstPresent(record, 'productName', 'name');
  const { choose, uploading, clearMain, remove, locked } = useImageWrites(productId, name, readAt);
  const mainImage = mainImageOf(record);
  return (
    <>
      <SurfaceCard>
        <CardHead
          title={display(name)}
          lines={[`${display(firstPresent(record, 'productCode', 'code'))} · ${display(record.categoryName)}`]}
        />
      </SurfaceCard>
      <SurfaceCard>
        <SectionHeader title={t('details.productMaintenance.label.mainImage')} />
        <MainImage uri={mainImage} />
        {canUpdate ? (
          <InlineRow style={styles.buttons}>
            <Button
              tone="secondary"
              Icon={ImagePlus}
              loading={uploading}
              disabled={locked}
              onPress={() => choose('main')}
            >
              {t(`details.productMaintenance.action.${mainImage ? 'replaceMainImage' : 'uploadMainImage'}`)}
            </Button>
            {mainImage ? (
              <Button tone="danger" Icon={Trash} disabled={locked} onPress={clearMain}>
                {t('details.productMaintenance.action.clear')}
              </Button>
            ) : null}
          </InlineRow>
        ) : null}
      </SurfaceCard>
      <SurfaceCard>
        <InlineRow>
          <SectionHeader title={t('details.productMaintenance.label.gallery')} />
          {canUpdate ? (
            <Button
              tone="secondary"
              size="sm"
              Icon={ImagePlus}
              loading={uploading}
              disabled={locked}
              onPress={() => choose('gallery')}
            >
              {t('details.productMaintenance.action.addGalleryImage')}
            </Button>
          ) : null}
        </InlineRow>
        <Gallery images={galleryOf(record)} disabled={locked} onDelete={canUpdate ? remove : undefined} />
      </SurfaceCard>
    </>
  );
}

const styles = StyleSheet.create({ buttons: { justifyContent: 'flex-start', columnGap: Spacing.two } });

import Trash from 'lucide/dist/esm/icons/trash.mjs';
import { StyleSheet, View } from 'react-native';
import type { GalleryImage } from '@/frame/api/products/images';
import { useI18n } from '@/i18n/i18n';
import { EmptyState } from '@/ui/EmptyState';
import { ProductPicture } from '@/ui/ProductPicture';
import { RoundButton } from '@/ui/RoundButton';
import { Spacing } from '@/ui/theme';

type Props = {
  images: GalleryImage[];
  /** Gives each image a button. */
  onDelete?: (image: GalleryImage) => void;
  disabled?: boolean;
};

export function MainImage({ uri }: { uri: string | undefined }) {
  const { t } = useI18n();
  if (!uri) return <EmptyState description={t('details.productMaintenance.empty.noMainImage')} />;
  return <ProductPicture wide="square" uri={uri} />;
}

/** The other images, two in a row. */
export function Gallery({ images, onDelete, disabled }: Props) {
  const { t } = useI18n();
  if (images.length === 0) {
    return <EmptyState description={t('details.productMaintenance.empty.noGalleryImages')} />;
  }
  return (
    <View style={styles.grid}>
      {images.map((image, index) => (
        <View key={`${image.imageUrl}-${index}`} style={styles.tile}>
          <ProductPicture wide="square" uri={image.imageUrl} />
          {onDelete ? (
            <View style={styles.corner}>
              <RoundButton
                Icon={Trash}
                tone="danger"
                label={t('details.productMaintenance.action.delete')}
                disabled={disabled}
                onPress={() => onDelete(image)}
              />
            </View>
          ) : null}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: Spacing.two },
  tile: { width: '48%' },
  corner: { position: 'absolute', top: 0, right: 0 },
});

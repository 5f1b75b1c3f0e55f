/*
 * Shows the pictures it is given as square tiles, or a short text when there are none. If the
 * caller passes a delete handler, a round button lies over the top right corner of each tile. A
 * press hands the whole picture record back to the caller; the grid removes nothing itself and
 * keeps no state.
 */
import Trash from 'lucide/dist/esm/icons/trash.mjs';
import { StyleSheet, View } from 'react-native';
import type { GalleryImage } from '@/frame/api/products/images';
import { useI18n } from '@/i18n/i18n';
import { EmptyState } from '@/ui/EmptyState';
import { ProductPicture } from '@/ui/ProductPicture';
import { RoundButton } from '@/ui/RoundButton';
import { Spacing } from '@/ui/theme';

type Props = {
  pictures: GalleryImage[];
  /** Gives each picture a button. */
  onDelete?: (picture: GalleryImage) => void;
  disabled?: boolean;
};

/** A product's gallery, two in a row. */
export function PictureGrid({ pictures, onDelete, disabled }: Props) {
  const { t } = useI18n();
  if (pictures.length === 0) {
    return <EmptyState description={t('details.productMaintenance.empty.noGalleryImages')} />;
  }
  // The place is part of the key, so two pictures with the same address still get different keys.
  return (
    <View style={styles.grid}>
      {pictures.map((picture, place) => (
        <View key={`${picture.imageUrl}-${place}`} style={styles.tile}>
          <ProductPicture wide="square" uri={picture.imageUrl} />
          {onDelete ? (
            <View style={styles.corner}>
              <RoundButton
                Icon={Trash}
                tone="danger"
                label={t('details.productMaintenance.action.delete')}
                disabled={disabled}
                onPress={() => onDelete(picture)}
              />
            </View>
          ) : null}
        </View>
      ))}
    </View>
  );
}

/**
 * Two tiles take 96% of the width, so the gap must fit in the other 4%: in a grid 400 wide that is
 * 16. A wider gap would push the second tile to a new row.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: Spacing.two },
  tile: { width: '48%' },
  corner: { position: 'absolute', top: 0, right: 0 },
});

import CloudOff from 'lucide/dist/esm/icons/cloud-off.mjs';
import ImagePlus from 'lucide/dist/esm/icons/image-plus.mjs';
import Trash from 'lucide/dist/esm/icons/trash.mjs';
import X from 'lucide/dist/esm/icons/x.mjs';
import type { ReactNode } from 'react';
import { ActivityIndicator, Image, Pressable, StyleSheet, View } from 'react-native';
import { useI18n } from '@/i18n/i18n';
import { AppText } from './AppText';
import { Button } from './Button';
import { FailureText } from './FailureText';
import { IconDrawing } from './IconDrawing';
import { Colors, Radius, Spacing, touchSize, white, widthForText } from './theme';
import type { PhotoUpload } from './usePhotoUpload';

type Props = {
  label: string;
  hint?: string;
  /** The addresses of the photos that are there. */
  photos: readonly string[];
  upload: PhotoUpload;
  /** Without it photos can only be replaced. */
  onRemove?: (index: number) => void;
  /** A new photo joins the others; without this it replaces the one that is there. */
  several?: boolean;
  /** Shown where a photo is missing or can't be loaded. */
  placeholder?: ReactNode;
  chooseLabel?: string;
  replaceLabel?: string;
  removeLabel?: string;
};

/** One photo or several: chosen, uploaded, replaced and removed. */
export function PhotoField({
  label,
  hint = 'JPG/PNG/WEBP/GIF · 10MB',
  photos,
  upload,
  onRemove,
  several = false,
  placeholder: ownPlaceholder,
  chooseLabel,
  replaceLabel,
  removeLabel,
}: Props) {
  const { t } = useI18n();
  const { waiting, broken, error, pick, drop } = upload;
  const placeholder = ownPlaceholder ?? <IconDrawing of={ImagePlus} color={Colors.light.accent} size={28} />;
  const replaces = !several && photos.length > 0;
  const remove = removeLabel ?? t('details.productForm.action.clearImage');
  // The new photo shows at once, where it is going to stay.
  const shown = several || waiting.length === 0 ? photos : [];

  const pictures = (
    <View style={styles.photos}>
      {shown.map((uri, index) => (
        <View key={`${uri}-${index}`}>
          <Photo uri={uri} label={label} placeholder={placeholder} />
          {several && onRemove ? <RemoveButton label={remove} onPress={() => onRemove(index)} /> : null}
        </View>
      ))}
      {waiting.map((photo, index) => (
        <View key={`${photo.uri}-${index}`}>
          <Photo
            uri={photo.uri}
            label={label}
            placeholder={placeholder}
            upload={broken.includes(photo) ? 'broken' : 'running'}
          />
          {several ? <RemoveButton label={remove} onPress={() => drop(photo)} /> : null}
        </View>
      ))}
      {several || shown.length + waiting.length > 0 ? null : <View style={styles.photo}>{placeholder}</View>}
    </View>
  );
  return (
    <View style={styles.field}>
      <View style={[styles.box, several && styles.column]}>
        {several ? null : pictures}
        <View style={several ? undefined : [styles.controls, { flexBasis: widthForText(140) }]}>
          <AppText weight="bold">{label}</AppText>
          <AppText size="xs" color="secondary">
            {hint}
          </AppText>
          <View style={styles.buttons}>
            <Button size="sm" Icon={ImagePlus} disabled={!several && waiting.length > 0} onPress={pick}>
              {replaces
                ? (replaceLabel ?? t('details.productForm.action.replaceImage'))
                : (chooseLabel ?? t('details.productForm.action.uploadImage'))}
            </Button>
            {replaces && onRemove ? (
              <Button
                size="sm"
                tone="dangerOutline"
                Icon={Trash}
                disabled={waiting.length > 0}
                onPress={() => onRemove(0)}
              >
                {remove}
              </Button>
            ) : null}
          </View>
        </View>
        {/* Below the button, which so doesn't move while photos join. */}
        {several && photos.length + waiting.length > 0 ? pictures : null}
      </View>
      <FailureText error={error && new Error(error)} fallback="" />
    </View>
  );
}

type PhotoProps = { uri: string; label: string; placeholder: ReactNode; upload?: 'running' | 'broken' };

function Photo({ uri, label, placeholder, upload }: PhotoProps) {
  return (
    <View style={styles.photo} aria-busy={upload === 'running'}>
      {placeholder}
      <Image source={{ uri }} accessibilityLabel={label} style={StyleSheet.absoluteFill} />
      {upload ? (
        <View style={styles.veil}>
          {upload === 'broken' ? <IconDrawing of={CloudOff} color={white} /> : <ActivityIndicator color={white} />}
        </View>
      ) : null}
    </View>
  );
}

function RemoveButton({ label, onPress }: { label: string; onPress: () => void }) {
  return (
    <Pressable role="button" aria-label={label} onPress={onPress} style={styles.corner}>
      <View style={styles.cross}>
        <IconDrawing of={X} color={white} size={15} />
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  field: { gap: Spacing.two },
  box: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: Spacing.three,
    padding: Spacing.three,
    borderRadius: Radius.md,
    backgroundColor: Colors.light.backgroundMuted,
  },
  column: { flexDirection: 'column', flexWrap: 'nowrap' },
  photos: { flexDirection: 'row', flexWrap: 'wrap', gap: Spacing.two },
  photo: {
    width: 84,
    height: 84,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: Radius.lg,
    backgroundColor: Colors.light.accentSoft,
  },
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(18, 28, 42, 0.5)',
  },
  corner: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: touchSize,
    height: touchSize,
    alignItems: 'flex-end',
    padding: Spacing.one,
  },
  cross: {
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.full,
    backgroundColor: 'rgba(18, 28, 42, 0.7)',
  },
  controls: { flexGrow: 1, flexShrink: 1, gap: Spacing.one },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: Spacing.two },
});

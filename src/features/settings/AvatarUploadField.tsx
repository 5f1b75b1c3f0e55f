import ImagePlus from 'lucide/dist/esm/icons/image-plus.mjs';
import Trash from 'lucide/dist/esm/icons/trash.mjs';
import { ActivityIndicator, Image, Pressable, StyleSheet, View } from 'react-native';
import { useI18n } from '@/i18n/i18n';
import { AppText } from '@/ui/AppText';
import { IconDrawing, type IconShape } from '@/ui/IconDrawing';
import { Colors, Radius, Spacing, touchSize, white } from '@/ui/theme';

type Props = {
  value: string;
  /** Whose first letter stands in for a missing picture. */
  name: string;
  loading: boolean;
  disabled: boolean;
  error?: string;
  onPick: () => void;
  onClear: () => void;
};

export function AvatarUploadField({ value, name, loading, disabled, error, onPick, onClear }: Props) {
  const { t } = useI18n();
  const uri = value.trim();
  const locked = loading || disabled;
  return (
    <View style={styles.field}>
      <View style={styles.box}>
        <View style={styles.preview}>
          <AppText size="2xl" weight="bold" color="accent">
            {Array.from(name)[0]?.toUpperCase()}
          </AppText>
          {uri ? (
            // A picture that can't be shown leaves the letter in sight.
            <Image source={{ uri }} accessibilityLabel={t('settings.profile.avatar')} style={StyleSheet.absoluteFill} />
          ) : null}
          {loading ? (
            <View style={styles.veil}>
              <ActivityIndicator color={white} />
            </View>
          ) : null}
        </View>
        <View style={styles.controls}>
          <AppText weight="bold">{t('settings.profile.avatar')}</AppText>
          <AppText size="xs" color="tertiary">
            JPG/PNG/WEBP/GIF · 10MB
          </AppText>
          <View style={styles.buttons}>
            <AvatarButton
              Icon={ImagePlus}
              label={t(uri ? 'settings.profile.replaceImage' : 'settings.profile.chooseImage')}
              color={white}
              fill={Colors.light.accent}
              disabled={locked}
              onPress={onPick}
            />
            {uri ? (
              <AvatarButton
                Icon={Trash}
                label={t('settings.profile.clearAvatar')}
                color={Colors.light.danger}
                fill={Colors.light.dangerSoft}
                disabled={locked}
                onPress={onClear}
              />
            ) : null}
          </View>
        </View>
      </View>
      {error ? (
        <AppText role="alert" size="xs" color="danger">
          {error}
        </AppText>
      ) : null}
    </View>
  );
}

type ButtonProps = {
  Icon: IconShape;
  label: string;
  color: string;
  fill: string;
  disabled: boolean;
  onPress: () => void;
};

function AvatarButton({ Icon, label, color, fill, disabled, onPress }: ButtonProps) {
  return (
    <Pressable
      role="button"
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => [styles.button, { backgroundColor: fill, opacity: disabled ? 0.5 : pressed ? 0.78 : 1 }]}
    >
      <IconDrawing of={Icon} color={color} size={16} />
      <AppText size="sm" weight="semibold" style={{ color }}>
        {label}
      </AppText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  field: { gap: Spacing.two },
  box: {
    flexDirection: 'row',
    gap: Spacing.three,
    padding: Spacing.three,
    borderRadius: Radius.md,
    backgroundColor: Colors.light.backgroundMuted,
  },
  preview: {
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
  controls: { flex: 1, gap: Spacing.one },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: Spacing.two, marginTop: Spacing.one },
  button: {
    minHeight: touchSize,
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.one,
    paddingHorizontal: Spacing.three,
    borderRadius: Radius.md,
  },
});

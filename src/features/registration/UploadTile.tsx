import CircleCheck from 'lucide/dist/esm/icons/circle-check.mjs';
import ImagePlus from 'lucide/dist/esm/icons/image-plus.mjs';
import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native';
import { useI18n } from '@/i18n/i18n';
import { AppText } from '@/ui/AppText';
import { IconDrawing } from '@/ui/IconDrawing';
import { Colors, Radius, Spacing } from '@/ui/theme';

type Props = {
  label: string;
  done: boolean;
  loading: boolean;
  /** Another picture is being uploaded. */
  disabled: boolean;
  /** For a tile beside another one. */
  compact: boolean;
  onPress: () => void;
};

/** Takes the picture of a certificate, and another one in its place at any time. */
export function UploadTile({ label, done, loading, disabled, compact, onPress }: Props) {
  const { t } = useI18n();
  return (
    <Pressable
      role="button"
      aria-busy={loading}
      disabled={disabled}
      onPress={onPress}
      style={[styles.tile, compact && styles.compact, done && styles.done, disabled && !loading && styles.locked]}
    >
      <View style={styles.sign}>
        {loading ? (
          <ActivityIndicator color={Colors.light.accent} />
        ) : (
          <IconDrawing
            of={done ? CircleCheck : ImagePlus}
            color={done ? Colors.light.success : Colors.light.accent}
            size={24}
          />
        )}
      </View>
      <AppText size="sm" weight="semibold" align="center" color={done ? 'success' : 'accent'}>
        {t(done ? 'auth.registration.upload.done' : 'auth.registration.upload.action', { label })}
      </AppText>
      {compact ? null : (
        <AppText size="xs" color="secondary" align="center">
          {t('auth.registration.upload.hint')}
        </AppText>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  tile: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: Spacing.one,
    padding: Spacing.three,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: Colors.light.accent,
    borderRadius: Radius.md,
    backgroundColor: Colors.light.backgroundMuted,
  },
  compact: { flex: 1 },
  done: { borderColor: Colors.light.success, backgroundColor: Colors.light.successSoft },
  locked: { opacity: 0.5 },
  sign: { height: 26, justifyContent: 'center' },
});

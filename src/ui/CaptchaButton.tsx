import RefreshCw from 'lucide/dist/esm/icons/refresh-cw.mjs';
import { ActivityIndicator, Pressable, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { useI18n } from '@/i18n/i18n';
import { IconDrawing } from './IconDrawing';
import { SvgPicture } from './SvgPicture';
import { Colors, Radius } from './theme';
import type { useCaptcha } from './useCaptcha';

type Props = {
  captcha: ReturnType<typeof useCaptcha>;
  style?: StyleProp<ViewStyle>;
};

/** Shows the captcha; a tap asks for another one. */
export function CaptchaButton({ captcha: { captcha, loading, refresh }, style }: Props) {
  const { t } = useI18n();
  return (
    <Pressable
      role="button"
      aria-label={t('auth.actions.refreshCaptcha')}
      disabled={loading}
      onPress={refresh}
      style={[styles.box, loading && styles.dimmed, style]}
    >
      {loading ? (
        <ActivityIndicator color={Colors.light.accent} />
      ) : captcha?.picture ? (
        <SvgPicture xml={captcha.picture} width={112} height={42} />
      ) : (
        <IconDrawing of={RefreshCw} color={Colors.light.accent} />
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  box: {
    width: 114,
    height: 50,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: Colors.light.border,
    borderRadius: Radius.md,
    backgroundColor: Colors.light.backgroundElement,
  },
  dimmed: { opacity: 0.6 },
});

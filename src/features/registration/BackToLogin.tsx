import ChevronLeft from 'lucide/dist/esm/icons/chevron-left.mjs';
import { Pressable, StyleSheet } from 'react-native';
import { useI18n } from '@/i18n/i18n';
import { AppText } from '@/ui/AppText';
import { IconDrawing } from '@/ui/IconDrawing';
import { Colors, Spacing, touchSize } from '@/ui/theme';
import { useGoBack } from '@/ui/useGoBack';

export function BackToLogin() {
  const { t } = useI18n();
  return (
    <Pressable role="link" onPress={useGoBack('/(auth)/login')} style={styles.link}>
      <IconDrawing of={ChevronLeft} color={Colors.light.accent} />
      <AppText size="sm" weight="semibold" color="accent">
        {t('auth.activation.backToLogin')}
      </AppText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  link: {
    alignSelf: 'flex-start',
    minHeight: touchSize,
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.one,
    // The chevron's own margin: its line stands at the edge of the page.
    marginLeft: -Spacing.one,
    paddingRight: Spacing.two,
  },
});

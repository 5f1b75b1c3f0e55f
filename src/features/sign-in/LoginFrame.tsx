import type { ReactNode } from 'react';
import { KeyboardAvoidingView, Platform, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useI18n } from '@/i18n/i18n';
import { LanguageDropdown } from '@/ui/LanguageDropdown';
import { Colors, Radius, Spacing } from '@/ui/theme';

/** The page of the sign-in screen, with its language picker and the shapes behind it. */
export function LoginFrame({ children }: { children: ReactNode }) {
  const { t } = useI18n();
  const { top, bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.page, { paddingTop: top, paddingBottom: bottom }]}>
      <View style={styles.shapes}>
        <View style={[styles.shape, styles.large]} />
        <View style={[styles.shape, styles.small]} />
      </View>
      {/* An iPhone makes room for its keyboard by itself, and so keeps in sight the field that one types in. */}
      <KeyboardAvoidingView behavior="padding" enabled={Platform.OS !== 'ios'} style={styles.fill}>
        <ScrollView
          automaticallyAdjustKeyboardInsets
          contentContainerStyle={styles.column}
          // A browser scrolls by itself to the field that one goes to, and the field would lose the focus by that.
          keyboardDismissMode={Platform.OS === 'web' ? 'none' : 'on-drag'}
          keyboardShouldPersistTaps="handled"
        >
          <LanguageDropdown variant="toolbar" accessibilityLabel={t('auth.actions.switchLanguage')} />
          {children}
        </ScrollView>
      </KeyboardAvoidingView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.light.background },
  fill: { flex: 1 },
  shapes: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'none' },
  shape: { position: 'absolute', borderRadius: Radius.full, backgroundColor: Colors.light.accentSoft },
  large: { width: 260, height: 260, top: -120, right: -90, opacity: 0.55 },
  small: { width: 120, height: 120, top: 70, right: -56, opacity: 0.35 },
  column: {
    width: '100%',
    maxWidth: 440,
    alignSelf: 'center',
    gap: Spacing.four,
    padding: Spacing.four,
    paddingBottom: Spacing.seven,
  },
});

import { StyleSheet, View } from 'react-native';
import { useI18n } from '@/i18n/i18n';
import { AppText } from '@/ui/AppText';
import { LanguageDropdown } from '@/ui/LanguageDropdown';
import { SurfaceCard } from '@/ui/SurfaceCard';
import { Spacing } from '@/ui/theme';

export function LanguagePanel() {
  const { t } = useI18n();
  return (
    <SurfaceCard style={styles.card}>
      <View style={styles.texts}>
        <AppText weight="bold">{t('settings.language.display')}</AppText>
        <AppText size="sm" color="tertiary" numberOfLines={2}>
          {t('settings.language.description')}
        </AppText>
      </View>
      <LanguageDropdown accessibilityLabel={t('settings.actions.openLanguage')} />
    </SurfaceCard>
  );
}

const styles = StyleSheet.create({
  // On a phone the picker goes below: German needs the whole width. It would stay beside texts that may shrink.
  card: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'flex-end', zIndex: 1 },
  texts: { flexGrow: 1, flexBasis: 220, gap: Spacing.half },
});

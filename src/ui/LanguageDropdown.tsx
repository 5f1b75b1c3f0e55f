import ChevronDown from 'lucide/dist/esm/icons/chevron-down.mjs';
import Globe from 'lucide/dist/esm/icons/globe.mjs';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useI18n } from '@/i18n/i18n';
import { appLocaleLabels, appLocales, type AppLocale } from '@/i18n/locales';
import { AppText } from './AppText';
import { IconDrawing } from './IconDrawing';
import { OptionMenu, OptionTrigger } from './OptionMenu';
import { Colors, Radius, Spacing, touchSize } from './theme';

type Props = { accessibilityLabel: string; variant?: 'inline' | 'toolbar' };

/** The languages go by their own names, so that a person finds theirs whatever the app speaks. */
const languages = appLocales.map((value) => ({ value, label: appLocaleLabels[value] }));

export function LanguageDropdown({ accessibilityLabel, variant = 'inline' }: Props) {
  const { locale, setLocale } = useI18n();
  const [expanded, setExpanded] = useState(false);
  const toolbar = variant === 'toolbar';

  const choose = async (next: AppLocale) => {
    try {
      await setLocale(next);
      setExpanded(false);
    } catch {
      // The open menu shows that the choice isn't kept.
    }
  };

  return (
    <View style={[styles.picker, toolbar && styles.toolbarPicker]}>
      <OptionTrigger
        label={accessibilityLabel}
        choice={appLocaleLabels[locale]}
        open={expanded}
        onPress={() => setExpanded(!expanded)}
        style={[styles.trigger, toolbar ? styles.toolbarTrigger : styles.inlineTrigger]}
      >
        <IconDrawing of={Globe} color={Colors.light.textSecondary} size={16} />
        <AppText
          size={toolbar ? 'xs' : 'sm'}
          weight="semibold"
          color="secondary"
          numberOfLines={1}
          style={styles.current}
        >
          {appLocaleLabels[locale]}
        </AppText>
        <IconDrawing of={ChevronDown} color={Colors.light.textTertiary} size={16} />
      </OptionTrigger>
      {expanded ? (
        <OptionMenu
          options={languages}
          selected={languages.find(({ value }) => value === locale)}
          onChoose={choose}
          maxHeight={308}
          style={[styles.menu, toolbar ? styles.toolbarMenu : styles.inlineMenu]}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  picker: { zIndex: 20 },
  toolbarPicker: { alignSelf: 'flex-end' },
  trigger: { paddingHorizontal: Spacing.three },
  toolbarTrigger: {
    // Wider only for the longest name.
    minWidth: 148,
    minHeight: 36,
    borderRadius: Radius.full,
    backgroundColor: 'rgba(255, 255, 255, 0.72)',
  },
  inlineTrigger: { minWidth: 168, minHeight: touchSize },
  // Without `flex`, by which a phone gives the longest name no room of its own.
  current: { flexGrow: 1, flexShrink: 1 },
  menu: { position: 'absolute', right: 0 },
  toolbarMenu: { top: 42, width: 196 },
  inlineMenu: { top: 48, width: 210 },
});

import Check from 'lucide/dist/esm/icons/check.mjs';
import ChevronDown from 'lucide/dist/esm/icons/chevron-down.mjs';
import Globe from 'lucide/dist/esm/icons/globe.mjs';
import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { useI18n } from '@/i18n/i18n';
import { appLocaleLabels, appLocales, type AppLocale } from '@/i18n/locales';
import { AppText } from './AppText';
import { IconDrawing } from './IconDrawing';
import { Colors, Radius, Shadow, Spacing, touchSize } from './theme';

type Props = { accessibilityLabel: string; variant?: 'inline' | 'toolbar' };

/** The languages go by their own names, so that a person finds theirs whatever the app speaks. */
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
      <Pressable
        role="button"
        aria-label={accessibilityLabel}
        aria-expanded={expanded}
        onPress={() => setExpanded(!expanded)}
        style={({ pressed }) => [styles.touch, pressed && styles.pressed]}
      >
        <View
          style={[styles.trigger, toolbar ? styles.toolbarTrigger : styles.inlineTrigger, expanded && styles.expanded]}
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
        </View>
      </Pressable>
      {expanded ? (
        <View style={[styles.menu, toolbar ? styles.toolbarMenu : styles.inlineMenu]}>
          <ScrollView
            style={styles.options}
            nestedScrollEnabled
            keyboardShouldPersistTaps="handled"
            showsVerticalScrollIndicator={false}
          >
            {appLocales.map((option) => {
              const selected = option === locale;
              return (
                <Pressable
                  key={option}
                  role="button"
                  aria-selected={selected}
                  onPress={() => choose(option)}
                  style={({ pressed }) => [styles.option, selected && styles.selected, pressed && styles.pressed]}
                >
                  <AppText
                    size="sm"
                    weight={selected ? 'bold' : 'medium'}
                    color={selected ? 'accent' : 'primary'}
                    numberOfLines={1}
                    style={styles.current}
                  >
                    {appLocaleLabels[option]}
                  </AppText>
                  {selected ? <IconDrawing of={Check} color={Colors.light.accent} size={18} /> : null}
                </Pressable>
              );
            })}
          </ScrollView>
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  picker: { zIndex: 20 },
  toolbarPicker: { alignSelf: 'flex-end' },
  touch: { minHeight: touchSize, justifyContent: 'center' },
  trigger: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.two,
    paddingHorizontal: Spacing.three,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: Colors.light.border,
  },
  toolbarTrigger: {
    width: 148,
    minHeight: 36,
    borderRadius: Radius.full,
    backgroundColor: 'rgba(255, 255, 255, 0.72)',
  },
  inlineTrigger: {
    minWidth: 168,
    minHeight: touchSize,
    borderRadius: Radius.md,
    backgroundColor: Colors.light.backgroundElement,
  },
  expanded: { borderColor: Colors.light.accent },
  current: { flex: 1 },
  menu: {
    position: 'absolute',
    right: 0,
    overflow: 'hidden',
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: Colors.light.border,
    borderRadius: Radius.md,
    backgroundColor: Colors.light.backgroundElement,
    ...Shadow.card,
  },
  toolbarMenu: { top: 42, width: 196 },
  inlineMenu: { top: 48, width: 210 },
  options: { maxHeight: 308 },
  option: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.two,
    paddingHorizontal: Spacing.four,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.light.backgroundSelected,
  },
  selected: { backgroundColor: Colors.light.backgroundSelected },
  pressed: { opacity: 0.76 },
});

import X from 'lucide/dist/esm/icons/x.mjs';
import { Pressable, StyleSheet, View } from 'react-native';
import { useI18n } from '@/i18n/i18n';
import type { MessageKey } from '@/i18n/messages';
import { AppText } from './AppText';
import { IconDrawing } from './IconDrawing';
import { SidewaysRow } from './SidewaysRow';
import { Colors, Radius, Spacing, touchSize } from './theme';
import { useSelectedInSight } from './useSelectedInSight';

/** The values that a filter can take, in the order in which they are offered. */
export type Choices<Value extends string = string> = Record<Value, MessageKey>;

type ChoicePillsProps<Value extends string> = {
  choices: Choices<Value>;
  value: Value;
  onChange: (value: Value) => void;
};

/** One choice out of a few that narrows a list, on a page whose `UnderlineTabs` say something else. */
export function ChoicePills<Value extends string>({ choices, value, onChange }: ChoicePillsProps<Value>) {
  const { t } = useI18n();
  const { strip, inStrip } = useSelectedInSight(value, onChange);
  return (
    <SidewaysRow ref={strip} role="radiogroup">
      {(Object.keys(choices) as Value[]).map((choice) => {
        const selected = choice === value;
        return (
          <Pressable key={choice} role="radio" aria-checked={selected} {...inStrip(choice)} style={styles.touch}>
            <View style={[styles.pill, selected ? styles.selected : styles.outlined]}>
              <AppText size="sm" weight={selected ? 'semibold' : 'medium'} color={selected ? 'accent' : 'secondary'}>
                {t(choices[choice])}
              </AppText>
            </View>
          </Pressable>
        );
      })}
    </SidewaysRow>
  );
}

type ActiveFilterChipsProps<Name extends string> = {
  filters: { name: Name; label: string }[];
  onRemove: (name: Name) => void;
};

/** What narrows a list, each to be taken away at a tap. */
export function ActiveFilterChips<Name extends string>({ filters, onRemove }: ActiveFilterChipsProps<Name>) {
  if (filters.length === 0) return null;
  return (
    <SidewaysRow>
      {filters.map(({ name, label }) => (
        <Pressable key={name} role="button" aria-label={label} onPress={() => onRemove(name)} style={styles.touch}>
          <View style={[styles.pill, styles.chip]}>
            <AppText size="xs" weight="medium" color="accent" numberOfLines={1} style={styles.chipLabel}>
              {label}
            </AppText>
            <IconDrawing of={X} color={Colors.light.accent} size={14} />
          </View>
        </Pressable>
      ))}
    </SidewaysRow>
  );
}

const styles = StyleSheet.create({
  touch: { minWidth: touchSize, minHeight: touchSize, justifyContent: 'center' },
  pill: {
    minHeight: 34,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: Spacing.one,
    paddingHorizontal: Spacing.three,
    borderWidth: 1,
    borderRadius: Radius.full,
  },
  selected: { borderColor: Colors.light.accentSoft, backgroundColor: Colors.light.accentSoft },
  outlined: { borderColor: Colors.light.border },
  chip: { borderColor: Colors.light.backgroundSelected, backgroundColor: Colors.light.backgroundSelected },
  chipLabel: { maxWidth: 220 },
});

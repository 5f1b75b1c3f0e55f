import X from 'lucide/dist/esm/icons/x.mjs';
import { Pressable, StyleSheet, View } from 'react-native';
import { useI18n } from '@/i18n/i18n';
import { AppText } from '@/ui/AppText';
import { IconDrawing } from '@/ui/IconDrawing';
import { SidewaysRow } from '@/ui/SidewaysRow';
import { Colors, Radius, Spacing, touchSize } from '@/ui/theme';
import { useSelectedInSight } from '@/ui/useSelectedInSight';
import type { ActiveFilter, Choices } from './orderFilter';

type ChoicePillsProps = { choices: Choices; value: string; onChange: (value: string) => void };

/** One choice out of a few, at a tap. */
export function ChoicePills({ choices, value, onChange }: ChoicePillsProps) {
  const { t } = useI18n();
  const { strip, show } = useSelectedInSight();
  return (
    <SidewaysRow ref={strip} role="radiogroup">
      {Object.entries(choices).map(([choice, label]) => {
        const selected = choice === value;
        return (
          <Pressable
            key={choice}
            role="radio"
            aria-checked={selected}
            onPress={() => onChange(choice)}
            onLayout={selected ? show : undefined}
            style={styles.touch}
          >
            <View style={[styles.pill, selected ? styles.selected : styles.outlined]}>
              <AppText size="sm" weight={selected ? 'semibold' : 'medium'} color={selected ? 'accent' : 'secondary'}>
                {t(label)}
              </AppText>
            </View>
          </Pressable>
        );
      })}
    </SidewaysRow>
  );
}

type ActiveFilterChipsProps = { filters: ActiveFilter[]; onRemove: (name: ActiveFilter['name']) => void };

export function ActiveFilterChips({ filters, onRemove }: ActiveFilterChipsProps) {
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

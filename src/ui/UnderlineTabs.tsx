import { Pressable, StyleSheet, View } from 'react-native';
import { AppText } from './AppText';
import { SidewaysRow } from './SidewaysRow';
import { Colors, Radius, Spacing, touchSize } from './theme';
import { useSelectedInSight } from './useSelectedInSight';

type TabOption<T> = { value: T; label: string; count?: number };

type Props<T> = { options: readonly TabOption<T>[]; value: T; onChange: (value: T) => void };

/** A choice out of any number of options, in a row that scrolls: mostly which list stands below it. */
export function UnderlineTabs<T extends string | number>({ options, value, onChange }: Props<T>) {
  const { strip, inStrip } = useSelectedInSight(value, onChange);
  if (options.length === 0) return null;
  return (
    <SidewaysRow ref={strip} role="tablist" contentContainerStyle={styles.tabs}>
      {options.map((option) => {
        const selected = option.value === value;
        return (
          <Pressable
            key={option.value}
            role="tab"
            aria-selected={selected}
            {...inStrip(option.value)}
            style={styles.tab}
          >
            <AppText size="sm" weight={selected ? 'bold' : 'medium'} color={selected ? 'accent' : 'secondary'}>
              {typeof option.count === 'number' ? `${option.label} (${option.count})` : option.label}
            </AppText>
            <View style={[styles.underline, selected && styles.selected]} />
          </Pressable>
        );
      })}
    </SidewaysRow>
  );
}

const styles = StyleSheet.create({
  tabs: { gap: Spacing.four },
  tab: {
    minWidth: touchSize,
    minHeight: touchSize,
    alignItems: 'center',
    gap: Spacing.two,
    paddingHorizontal: Spacing.two,
    paddingTop: Spacing.three,
  },
  underline: { width: 24, height: 3, borderRadius: Radius.full },
  selected: { backgroundColor: Colors.light.accent },
});

/*
 * Draws numeric options as a wrapping grid of tiles that act as a radio group. The component holds
 * no state: the caller passes the value, a press reports the option's value through onChange, and
 * the highlight moves once a new value comes back.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { AppText } from '@/ui/AppText';
import type { SelectOption } from '@/ui/SelectField';
import { Colors, Radius, Spacing, widthForText } from '@/ui/theme';

type Props = {
  /** What is chosen, for those who don't see the text above. */
  label: string;
  /**
   * The values double as React keys, so they must be unique within the list.
   */
  options: readonly SelectOption<number>[];
  /**
   * With undefined, or a value that is not among the options, no tile is marked.
   */
  value: number | undefined;
  onChange: (value: number) => void;
};

/** One out of several records, all in sight, two in a row. */
export function ChoiceTiles({ label, options, value, onChange }: Props) {
  return (
    <View role="radiogroup" aria-label={label} style={styles.grid}>
      {options.map((option) => {
        // One comparison drives the spoken state, the border, the background and the text colour,
        // so they can't disagree. Pressing the selected tile still calls onChange.
        const selected = option.value === value;
        return (
          <Pressable
            key={option.value}
            role="radio"
            aria-checked={selected}
            onPress={() => onChange(option.value)}
            style={[styles.tile, { minWidth: widthForText(130) }, selected && styles.selected]}
          >
            <AppText size="sm" weight="semibold" color={selected ? 'accent' : 'primary'} numberOfLines={2}>
              {option.label}
            </AppText>
            {option.description ? (
              <AppText size="xs" color="secondary" numberOfLines={2}>
                {option.description}
              </AppText>
            ) : null}
          </Pressable>
        );
      })}
    </View>
  );
}

/**
 * A basis of 45% leaves room for two tiles and the gap, but not for three (135%). flexGrow then
 * fills the row, so an odd last tile takes the full width. The minWidth set on each tile can force
 * a single column when the screen is narrow.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: Spacing.two },
  tile: {
    flexGrow: 1,
    flexBasis: '45%',
    minHeight: 56,
    justifyContent: 'center',
    gap: Spacing.half,
    padding: Spacing.three,
    borderWidth: 1,
    borderColor: Colors.light.border,
    borderRadius: Radius.md,
    backgroundColor: Colors.light.backgroundElement,
  },
  selected: { borderColor: Colors.light.accent, backgroundColor: Colors.light.backgroundSelected },
});

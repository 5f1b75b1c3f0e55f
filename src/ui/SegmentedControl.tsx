import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { AppText } from './AppText';
import { FieldLabel } from './TextField';
import { Colors, Radius, Shadow, Spacing, touchSize, widthForText } from './theme';

type Props<T> = {
  /** Read out to those who don't see the text above the control. */
  label: string;
  /** Shows the label above the control, as a field does. */
  titled?: boolean;
  options: readonly { label: string; value: T }[];
  value: T;
  onChange: (value: T) => void;
};

/** A choice out of a few short options, which all fit beside each other. */
export function SegmentedControl<T extends string | number>({ label, titled, options, value, onChange }: Props<T>) {
  const { width } = useWindowDimensions();
  if (options.length === 0) return null;
  // Four German words have no room beside each other on the narrowest phones.
  const size = width < 375 ? 'xs' : 'sm';
  const control = (
    <View role="radiogroup" aria-label={label} style={styles.track}>
      {options.map((option) => {
        const selected = option.value === value;
        return (
          <Pressable
            key={option.value}
            role="radio"
            aria-checked={selected}
            onPress={() => onChange(option.value)}
            style={[styles.segment, { minWidth: widthForText(56) }, selected && styles.selected]}
          >
            <AppText size={size} weight="semibold" align="center" color={selected ? 'accent' : 'secondary'}>
              {option.label}
            </AppText>
          </Pressable>
        );
      })}
    </View>
  );
  if (!titled) return control;
  return (
    <View style={styles.field}>
      <FieldLabel label={label} />
      {control}
    </View>
  );
}

const styles = StyleSheet.create({
  field: { gap: Spacing.two },
  // In large type they take a second row.
  track: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: Spacing.half,
    padding: Spacing.half,
    borderRadius: Radius.md,
    backgroundColor: Colors.light.backgroundMuted,
  },
  segment: {
    flexGrow: 1,
    flexBasis: 0,
    minHeight: touchSize,
    justifyContent: 'center',
    paddingVertical: Spacing.one,
    borderRadius: Radius.sm,
  },
  selected: { backgroundColor: Colors.light.backgroundElement, ...Shadow.card },
});

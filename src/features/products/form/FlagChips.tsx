import { Pressable, StyleSheet, View } from 'react-native';
import { AppText } from '@/ui/AppText';
import { TickBox } from '@/ui/TickBox';
import { Colors, Radius, Spacing, touchSize } from '@/ui/theme';

type Props<Name extends string> = {
  /** The label of each flag. */
  flags: Record<Name, string>;
  values: Record<NoInfer<Name>, 0 | 1>;
  onChange: (change: Partial<Record<NoInfer<Name>, 0 | 1>>) => void;
};

/** Flags to switch on and off, each at a tap. */
export function FlagChips<Name extends string>({ flags, values, onChange }: Props<Name>) {
  return (
    <View style={styles.chips}>
      {(Object.keys(flags) as Name[]).map((name) => {
        const isOn = values[name] === 1;
        return (
          <Pressable
            key={name}
            role="checkbox"
            aria-checked={isOn}
            onPress={() => onChange({ [name]: isOn ? 0 : 1 } as Partial<Record<Name, 0 | 1>>)}
            style={[styles.chip, isOn && styles.on]}
          >
            <TickBox ticked={isOn} />
            <AppText size="sm" weight={isOn ? 'bold' : 'medium'} color={isOn ? 'accent' : 'secondary'}>
              {flags[name]}
            </AppText>
          </Pressable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: Spacing.two },
  chip: {
    minHeight: touchSize,
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.two,
    paddingHorizontal: Spacing.three,
    borderRadius: Radius.md,
    backgroundColor: Colors.light.backgroundMuted,
  },
  on: { backgroundColor: Colors.light.accentSoft },
});

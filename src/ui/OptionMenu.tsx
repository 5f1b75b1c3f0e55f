import Check from 'lucide/dist/esm/icons/check.mjs';
import { useDeferredValue, useEffect, useId, useRef, type ReactNode } from 'react';
import { Platform, Pressable, ScrollView, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { AppText } from './AppText';
import { IconDrawing } from './IconDrawing';
import type { SelectOption } from './SelectField';
import { Colors, Radius, Shadow, Spacing, touchSize } from './theme';

type TriggerProps = {
  label: string;
  /** The text that shows what is chosen. */
  choice?: string;
  open: boolean;
  onPress: () => void;
  style: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** Shows what is chosen, and opens and closes the menu. */
export function OptionTrigger({ label, choice, open, onPress, style, children }: TriggerProps) {
  const id = useId();
  const ref = useRef<View>(null);
  useEffect(() => {
    const button = ref.current;
    // The chosen row takes a browser's focus with it; back here, a screen reader says the choice.
    if (open && Platform.OS === 'web') return () => button?.focus();
  }, [open]);
  // Screen readers say the choice after the name: a phone's reads the value, a browser's the text it is shown by.
  const choiceProps = { accessibilityValue: { text: choice }, 'aria-describedby': id };
  return (
    <Pressable
      ref={ref}
      role="button"
      aria-label={label}
      aria-expanded={open}
      {...choiceProps}
      onPress={onPress}
      style={({ pressed }) => [styles.touch, pressed && styles.pressed]}
    >
      <View id={id} style={[styles.trigger, style, open && styles.open]}>
        {children}
      </View>
    </Pressable>
  );
}

type MenuProps<T> = {
  options: readonly SelectOption<T>[];
  selected: SelectOption<T> | undefined;
  onChoose: (value: T) => void;
  maxHeight: number;
  style?: StyleProp<ViewStyle>;
  /** Rows before the options. */
  children?: ReactNode;
};

/** More than a menu shows at once. */
const firstOptions = 12;

export function OptionMenu<T>({ options, selected, onChoose, maxHeight, style, children }: MenuProps<T>) {
  // Hundreds of customers take a moment to draw: the menu opens with the first ones, the others follow.
  const complete = useDeferredValue(true, false);
  return (
    <View role="group" style={[styles.menu, style]}>
      <ScrollView
        nestedScrollEnabled
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        style={{ maxHeight }}
      >
        {children}
        {options.slice(0, complete ? undefined : firstOptions).map((option, index) => (
          <OptionRow key={index} {...option} selected={option === selected} onPress={() => onChoose(option.value)} />
        ))}
      </ScrollView>
    </View>
  );
}

type RowProps = { label: string; description?: string; selected?: boolean; icon?: ReactNode; onPress: () => void };

export function OptionRow({ label, description, selected = false, icon, onPress }: RowProps) {
  // The first is for phones, the second for browsers, where buttons know no selection.
  const state = { accessibilityState: { selected }, 'aria-current': selected };
  return (
    <Pressable
      role="button"
      {...state}
      onPress={onPress}
      style={({ pressed }) => [styles.row, selected && styles.selected, pressed && styles.pressed]}
    >
      {icon}
      <View style={styles.text}>
        <AppText
          size="sm"
          weight={selected ? 'bold' : 'medium'}
          color={selected ? 'accent' : icon ? 'secondary' : 'primary'}
          numberOfLines={1}
        >
          {label}
        </AppText>
        {description ? (
          <AppText size="xs" color="secondary" numberOfLines={1}>
            {description}
          </AppText>
        ) : null}
      </View>
      {selected ? <IconDrawing of={Check} color={Colors.light.accent} size={18} /> : null}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  touch: { minHeight: touchSize, justifyContent: 'center' },
  trigger: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.two,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: Colors.light.border,
    borderRadius: Radius.md,
    backgroundColor: Colors.light.backgroundElement,
  },
  open: { borderColor: Colors.light.accent },
  pressed: { opacity: 0.76 },
  menu: {
    overflow: 'hidden',
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: Colors.light.border,
    borderRadius: Radius.md,
    backgroundColor: Colors.light.backgroundElement,
    ...Shadow.card,
  },
  row: {
    minHeight: 50,
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.three,
    paddingHorizontal: Spacing.four,
    paddingVertical: Spacing.three,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.light.backgroundSelected,
  },
  selected: { backgroundColor: Colors.light.backgroundSelected },
  text: { flex: 1 },
});

import Check from 'lucide/dist/esm/icons/check.mjs';
import { startTransition, use, useDeferredValue, useEffect, useId, useRef, useState, type ReactNode } from 'react';
import {
  Platform,
  Pressable,
  ScrollView,
  StyleSheet,
  View,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { useI18n } from '@/i18n/i18n';
import { AppText } from './AppText';
import { IconDrawing } from './IconDrawing';
import { listScroller } from './pageScroller';
import { PageScroller } from './scrollContext';
import { scrollIntoSight } from './scrollToPart';
import { SearchFilterBar } from './SearchFilterBar';
import type { SelectOption } from './SelectField';
import { SpokenText } from './SpokenText';
import { Colors, Radius, Shadow, Spacing, touchSize } from './theme';

type TriggerProps = {
  label: string;
  /** The text of the chosen option. */
  choice?: string;
  open: boolean;
  onPress: () => void;
  style: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** The button that shows what is chosen, and opens and closes the menu. */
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

/** The options that a menu draws when it opens. One with more than these can be searched. */
const firstOptions = 12;
/** How many more are drawn next, and again whenever somebody scrolls near the end. */
const moreOptions = 48;

const searchHeight = touchSize + Spacing.two;
const rowHeight = 50;

export function OptionMenu<T>({ options, selected, onChoose, maxHeight, style, children }: MenuProps<T>) {
  const { t } = useI18n();
  const page = use(PageScroller);
  const menu = useRef<View>(null);
  // A field low on the page opens its menu behind the footer.
  useEffect(() => scrollIntoSight(page, menu), [page]);
  const list = useRef<ScrollView>(null);
  const [keyword, setKeyword] = useState('');
  const [within, setWithin] = useState(moreOptions);
  // The menu opens with the first options at once, and renders the others in the background.
  const drawn = useDeferredValue(within, firstOptions);

  const search = (text: string) => {
    list.current?.scrollTo({ y: 0, animated: false });
    startTransition(() => {
      setKeyword(text);
      setWithin(moreOptions);
    });
  };
  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
    const isNearEnd = contentOffset.y + 4 * layoutMeasurement.height > contentSize.height;
    if (isNearEnd && drawn < options.length) setWithin(drawn + moreOptions);
  };

  const isLong = options.length > firstOptions;
  const found = options.filter(matching(keyword));
  return (
    <View ref={menu} role="group" style={[styles.menu, style]}>
      {isLong ? (
        <View style={styles.search}>
          <SearchFilterBar value={keyword} onChangeText={search} placeholder={t('common.search')} />
        </View>
      ) : null}
      <ScrollView
        ref={list}
        nestedScrollEnabled
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        onScroll={onScroll}
        scrollEventThrottle={16}
        style={[
          // A list that doesn't scroll leaves the wheel to the page.
          options.length * rowHeight > maxHeight && listScroller,
          // What stands below a long menu stays where it is while one searches.
          isLong ? { height: maxHeight - searchHeight } : { maxHeight },
        ]}
      >
        {keyword ? null : children}
        {found.slice(0, drawn).map((option, index) => (
          <OptionRow key={index} {...option} selected={option === selected} onPress={() => onChoose(option.value)} />
        ))}
        {found.length === 0 ? (
          <SpokenText role="status" size="sm" color="secondary" align="center" style={styles.nothing}>
            {t('common.noMatch')}
          </SpokenText>
        ) : null}
      </ScrollView>
    </View>
  );
}

function matching(keyword: string) {
  const words = keyword.trim().toLowerCase().split(/\s+/);
  return ({ label, description = '' }: SelectOption<unknown>) => {
    const text = `${label} ${description}`.toLowerCase();
    return words.every((word) => text.includes(word));
  };
}

type RowProps = { label: string; description?: string; selected?: boolean; icon?: ReactNode; onPress: () => void };

export function OptionRow({ label, description, selected = false, icon, onPress }: RowProps) {
  // `accessibilityState` is for phones, `aria-current` for browsers, where buttons know no selection.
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
  search: {
    height: searchHeight,
    justifyContent: 'center',
    paddingHorizontal: Spacing.two,
    backgroundColor: Colors.light.backgroundMuted,
  },
  nothing: { padding: Spacing.four },
  row: {
    minHeight: rowHeight,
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

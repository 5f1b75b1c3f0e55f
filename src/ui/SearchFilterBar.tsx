import Funnel from 'lucide/dist/esm/icons/funnel.mjs';
import Search from 'lucide/dist/esm/icons/search.mjs';
import { useEffect, useRef, useState } from 'react';
import { Pressable, StyleSheet, TextInput, View } from 'react-native';
import { useI18n } from '@/i18n/i18n';
import { AppText } from './AppText';
import { IconDrawing } from './IconDrawing';
import { searchField } from './searchField';
import { exactInput } from './TextField';
import { Colors, mostTextGrowth, Radius, Shadow, Spacing, touchSize, white } from './theme';

type Props = {
  value: string;
  onChangeText: (text: string) => void;
  placeholder: string;
  onFilterPress?: () => void;
  /** How many of the filters behind the button are set. */
  filterCount?: number;
};

/** The search of a list, with the way to more filters where there are some. */
export function SearchFilterBar({ value, onChangeText, placeholder, onFilterPress, filterCount = 0 }: Props) {
  const { t } = useI18n();
  // The field keeps its own text: `value` follows a moment later, when there may be more letters.
  const [text, setText] = useState(value);
  const reported = useRef<string[]>([]);
  useEffect(() => {
    const own = reported.current.indexOf(value);
    reported.current = own < 0 ? [] : reported.current.slice(own + 1);
    if (own < 0) setText(value);
  }, [value]);

  const change = (next: string) => {
    setText(next);
    reported.current.push(next);
    onChangeText(next);
  };

  const isFiltered = filterCount > 0;
  return (
    <View style={styles.bar}>
      <View style={styles.search}>
        <View style={[styles.shape, styles.box]}>
          <IconDrawing of={Search} color={Colors.light.textTertiary} size={19} />
        </View>
        <TextInput
          maxFontSizeMultiplier={mostTextGrowth}
          value={text}
          onChangeText={change}
          placeholder={placeholder}
          placeholderTextColor={Colors.light.textTertiary}
          accessibilityLabel={placeholder}
          autoCapitalize="none"
          returnKeyType="search"
          {...exactInput}
          {...searchField}
          style={styles.input}
        />
      </View>
      {onFilterPress ? (
        <Pressable
          role="button"
          aria-label={isFiltered ? `${t('common.filter')} (${filterCount})` : t('common.filter')}
          onPress={onFilterPress}
          style={({ pressed }) => [styles.filter, pressed && styles.pressed]}
        >
          <View style={[styles.shape, styles.circle, isFiltered && styles.filtered]}>
            <IconDrawing of={Funnel} color={isFiltered ? white : Colors.light.textSecondary} size={18} />
          </View>
          {isFiltered ? (
            <View style={styles.badge}>
              <AppText size="xs" weight="bold" color="accent" maxFontSizeMultiplier={1.2} style={styles.count}>
                {filterCount}
              </AppText>
            </View>
          ) : null}
        </Pressable>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', gap: Spacing.two },
  search: { flex: 1, justifyContent: 'center' },
  shape: {
    height: 40,
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.two,
    paddingHorizontal: Spacing.three,
    borderRadius: Radius.full,
    backgroundColor: Colors.light.backgroundElement,
    ...Shadow.card,
  },
  box: { position: 'absolute', left: 0, right: 0 },
  // The input lies over the whole box, icon included, so that a tap anywhere on it opens the keyboard.
  input: {
    position: 'relative',
    height: touchSize,
    paddingVertical: 0,
    paddingLeft: Spacing.three + 19 + Spacing.two,
    paddingRight: Spacing.two,
    borderRadius: Radius.full,
    color: Colors.light.text,
    fontSize: 14,
    textOverflow: 'ellipsis',
  },
  filter: { width: touchSize, height: touchSize, alignItems: 'center', justifyContent: 'center' },
  circle: { width: 40, justifyContent: 'center', paddingHorizontal: 0 },
  filtered: { backgroundColor: Colors.light.accent },
  badge: {
    position: 'absolute',
    top: 0,
    right: 0,
    minWidth: 18,
    alignItems: 'center',
    borderRadius: Radius.full,
    backgroundColor: Colors.light.accentSoft,
  },
  count: { fontSize: 11, lineHeight: 18 },
  pressed: { opacity: 0.74, transform: [{ scale: 0.98 }] },
});

import Search from 'lucide/dist/esm/icons/search.mjs';
import SlidersHorizontal from 'lucide/dist/esm/icons/sliders-horizontal.mjs';
import { useEffect, useRef, useState } from 'react';
import { Pressable, StyleSheet, TextInput, View } from 'react-native';
import { useI18n } from '@/i18n/i18n';
import { AppText } from './AppText';
import { IconDrawing } from './IconDrawing';
import { Colors, Radius, Shadow, Spacing, touchSize } from './theme';

type Props = {
  value: string;
  onChangeText: (text: string) => void;
  placeholder: string;
  onFilterPress?: () => void;
  filterLabel?: string;
};

export function SearchFilterBar({ value, onChangeText, placeholder, onFilterPress, filterLabel }: Props) {
  const { t } = useI18n();
  // The field keeps its own text: what it has reported comes back a moment later, when there may be more letters.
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

  const filterText = filterLabel ?? t('common.filter');
  return (
    <View style={styles.bar}>
      <View style={styles.search}>
        <View style={[styles.shape, styles.box]}>
          <IconDrawing of={Search} color={Colors.light.textTertiary} size={19} />
        </View>
        <TextInput
          value={text}
          onChangeText={change}
          placeholder={placeholder}
          placeholderTextColor={Colors.light.textTertiary}
          accessibilityLabel={placeholder}
          autoCapitalize="none"
          returnKeyType="search"
          style={styles.input}
        />
      </View>
      {onFilterPress ? (
        <Pressable
          role="button"
          aria-label={filterText}
          onPress={onFilterPress}
          style={({ pressed }) => [styles.filter, pressed && styles.pressed]}
        >
          <View style={styles.shape}>
            <IconDrawing of={SlidersHorizontal} color={Colors.light.textSecondary} size={18} />
            <AppText size="xs" weight="semibold" color="secondary">
              {filterText}
            </AppText>
          </View>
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
    paddingRight: Spacing.three,
    borderRadius: Radius.full,
    color: Colors.light.text,
    fontSize: 14,
  },
  filter: { minHeight: touchSize, justifyContent: 'center', borderRadius: Radius.full },
  pressed: { opacity: 0.74, transform: [{ scale: 0.98 }] },
});

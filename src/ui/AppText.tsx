import { isValidElement, type ReactNode, type Ref } from 'react';
import { PixelRatio, StyleSheet, Text, type StyleProp, type TextProps, type TextStyle } from 'react-native';
import { longWord } from './longWord';
import { Colors, mostTextGrowth } from './theme';

// Whole styles in place of values: a browser has texts by the thousand, and takes much longer over each value.
const sizes = StyleSheet.create({
  xs: { fontSize: 12, lineHeight: 17 },
  sm: { fontSize: 14, lineHeight: 20 },
  md: { fontSize: 16, lineHeight: 23 },
  lg: { fontSize: 18, lineHeight: 25 },
  xl: { fontSize: 22, lineHeight: 29 },
  '2xl': { fontSize: 30, lineHeight: 36 },
});

/** At twice its size a title or an amount would break within a word: the larger it is, the less it grows. */
const growth: Partial<Record<keyof typeof sizes, number>> = { lg: 1.8, xl: 1.6, '2xl': 1.3 };

const colors = StyleSheet.create({
  primary: { color: Colors.light.text },
  secondary: { color: Colors.light.textSecondary },
  tertiary: { color: Colors.light.textTertiary },
  accent: { color: Colors.light.accent },
  danger: { color: Colors.light.danger },
  success: { color: Colors.light.success },
  warning: { color: Colors.light.amber },
});

const weights = StyleSheet.create({
  regular: { fontWeight: '400' },
  medium: { fontWeight: '500' },
  semibold: { fontWeight: '600' },
  bold: { fontWeight: '700' },
});

const alignments = StyleSheet.create({
  center: { textAlign: 'center' },
  right: { textAlign: 'right' },
});

export type TextColor = keyof typeof colors;

export type AppTextProps = Omit<TextProps, 'style' | 'children'> & {
  size?: keyof typeof sizes;
  color?: TextColor;
  weight?: keyof typeof weights;
  align?: keyof typeof alignments;
  style?: StyleProp<TextStyle>;
  /** Of a heading: 1 names the page, 2 a part of it. */
  'aria-level'?: 1 | 2;
  ref?: Ref<Text>;
  children: ReactNode;
};

export function AppText(props: AppTextProps) {
  const {
    size = 'md',
    color = 'primary',
    weight = 'regular',
    align,
    numberOfLines = 0,
    style,
    children,
    ...rest
  } = props;
  const mostGrowth = props.maxFontSizeMultiplier ?? growth[size] ?? mostTextGrowth;
  // A browser takes a heading without a level for the page's own.
  const level = rest.role === 'heading' && { 'aria-level': 2 };
  return (
    <Text
      {...level}
      {...rest}
      maxFontSizeMultiplier={mostGrowth}
      // Larger letters need more lines to say the same.
      numberOfLines={Math.round(numberOfLines * Math.min(PixelRatio.getFontScale(), mostGrowth))}
      style={[
        styles.base,
        hasLongWord(children) && longWord,
        colors[color],
        weights[weight],
        align && alignments[align],
        sizes[size],
        style,
      ]}
    >
      {isRecord(children) ? '-' : children}
    </Text>
  );
}

/** The others keep their words whole, also where a row is narrow. */
const hasLongWord = (children: ReactNode): boolean => /\S{25}/.test(String(children));

/** What the server sent in place of a text: React would give up the whole page for it. */
const isRecord = (child: ReactNode): boolean =>
  Array.isArray(child)
    ? child.some(isRecord)
    : typeof child === 'object' && child !== null && !isValidElement(child) && !(Symbol.iterator in child);

const styles = StyleSheet.create({
  base: { letterSpacing: 0 },
});

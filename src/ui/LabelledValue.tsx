import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { AppText, type AppTextProps, type TextColor } from './AppText';
import { Spacing } from './theme';

type Props = {
  label: string;
  value: string;
  color?: TextColor;
  size?: AppTextProps['size'];
  /** Cuts a text that can also be read elsewhere; a figure is never cut. */
  valueLines?: number;
  style?: StyleProp<ViewStyle>;
};

export function LabelledValue({ label, value, color, size = 'sm', valueLines, style }: Props) {
  return (
    <View style={[styles.column, style]}>
      <AppText size="xs" color="secondary">
        {label}
      </AppText>
      <AppText size={size} weight="semibold" color={color} numberOfLines={valueLines} style={styles.value}>
        {value}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  column: { gap: Spacing.half },
  value: { fontVariant: ['tabular-nums'] },
});

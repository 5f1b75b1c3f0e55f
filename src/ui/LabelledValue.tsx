import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { AppText, type AppTextProps, type TextColor } from './AppText';
import { Spacing } from './theme';

type Props = {
  label: string;
  value: string;
  color?: TextColor;
  size?: AppTextProps['size'];
  style?: StyleProp<ViewStyle>;
};

/** A value with its name above it. */
export function LabelledValue({ label, value, color, size = 'sm', style }: Props) {
  return (
    <View style={[styles.column, style]}>
      <AppText size="xs" color="secondary">
        {label}
      </AppText>
      <AppText size={size} weight="semibold" color={color} style={styles.value}>
        {value}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  column: { gap: Spacing.half },
  value: { fontVariant: ['tabular-nums'] },
});

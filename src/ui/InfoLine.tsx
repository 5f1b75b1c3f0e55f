import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { AppText } from './AppText';
import { IconDrawing, type IconShape } from './IconDrawing';
import { Colors, Spacing } from './theme';

type Props = { Icon: IconShape; text: string; style?: StyleProp<ViewStyle> };

/** One small fact on a card, known by its icon; nothing where there is no text. */
export function InfoLine({ Icon, text, style }: Props) {
  if (!text) return null;
  return (
    <View style={[styles.line, style]}>
      <IconDrawing of={Icon} color={Colors.light.textTertiary} size={14} />
      <AppText size="xs" color="secondary" numberOfLines={1} style={styles.text}>
        {text}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { maxWidth: '100%', flexDirection: 'row', alignItems: 'center', gap: Spacing.two },
  text: { flexShrink: 1 },
});

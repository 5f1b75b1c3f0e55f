import { Pressable, StyleSheet, View } from 'react-native';
import { AppText } from '@/ui/AppText';
import { Spacing, touchSize } from '@/ui/theme';
import { TickBox } from '@/ui/TickBox';

type Props = {
  label: string;
  checked: boolean;
  onToggle: () => void;
  /** Opens the agreement. Without it there is nothing to read. */
  onRead?: () => void;
};

/** The box accepts an agreement, its text opens it. */
export function AgreementCheck({ label, checked, onToggle, onRead }: Props) {
  return (
    <View style={styles.row}>
      <Pressable role="checkbox" aria-label={label} aria-checked={checked} onPress={onToggle} style={styles.touch}>
        <TickBox ticked={checked} />
      </Pressable>
      <Pressable role={onRead && 'link'} disabled={!onRead} onPress={onRead} style={styles.label}>
        <AppText size="sm" color="accent">
          {label}
        </AppText>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  // The box itself stands at the edge of the card.
  touch: { width: touchSize, height: touchSize, justifyContent: 'center' },
  label: { flex: 1, minHeight: touchSize, justifyContent: 'center', paddingVertical: Spacing.one },
});

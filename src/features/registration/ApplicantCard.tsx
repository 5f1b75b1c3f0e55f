import { Pressable, StyleSheet } from 'react-native';
import { AppText } from '@/ui/AppText';
import { IconDrawing, type IconShape } from '@/ui/IconDrawing';
import { Colors, Radius, Spacing } from '@/ui/theme';

type Props = { Icon: IconShape; title: string; description: string; active: boolean; onPress: () => void };

/** One of the two ways to apply. */
export function ApplicantCard({ Icon, title, description, active, onPress }: Props) {
  return (
    <Pressable role="radio" aria-checked={active} onPress={onPress} style={[styles.card, active && styles.active]}>
      <IconDrawing of={Icon} color={active ? Colors.light.accent : Colors.light.textSecondary} size={24} />
      <AppText size="sm" weight="bold" color={active ? 'accent' : 'primary'}>
        {title}
      </AppText>
      <AppText size="xs" color="secondary">
        {description}
      </AppText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: {
    flex: 1,
    gap: Spacing.one,
    padding: Spacing.three,
    borderWidth: 1,
    borderColor: Colors.light.border,
    borderRadius: Radius.lg,
    backgroundColor: Colors.light.backgroundElement,
  },
  active: { borderColor: Colors.light.accent, backgroundColor: Colors.light.backgroundSelected },
});

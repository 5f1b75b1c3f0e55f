import { StyleSheet } from 'react-native';
import { AppText } from '@/ui/AppText';
import { ChoiceCard } from '@/ui/ChoiceCard';
import { IconDrawing, type IconShape } from '@/ui/IconDrawing';
import { Colors, Spacing } from '@/ui/theme';

type Props = { Icon: IconShape; title: string; description: string; active: boolean; onPress: () => void };

/** One of the two ways to apply. */
export function ApplicantCard({ Icon, title, description, active, onPress }: Props) {
  return (
    <ChoiceCard role="radio" checked={active} onPress={onPress} style={styles.card}>
      <IconDrawing of={Icon} color={active ? Colors.light.accent : Colors.light.textSecondary} size={24} />
      <AppText size="sm" weight="bold" color={active ? 'accent' : 'primary'}>
        {title}
      </AppText>
      <AppText size="xs" color="secondary">
        {description}
      </AppText>
    </ChoiceCard>
  );
}

const styles = StyleSheet.create({ card: { flex: 1, gap: Spacing.one } });

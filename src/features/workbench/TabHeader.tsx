import { StyleSheet, View } from 'react-native';
import { AppText } from '@/ui/AppText';
import { Spacing } from '@/ui/theme';
import { usePageHeading } from '@/ui/usePageHeading';
import { WorkbenchHeaderActions } from './WorkbenchHeaderActions';

type Props = { title: string; subtitle: string };

/** Over the tabs that are about the person, not about records. */
export function TabHeader({ title, subtitle }: Props) {
  const heading = usePageHeading(title);
  return (
    <View style={styles.header}>
      <View style={styles.titles}>
        <AppText size="xl" weight="bold" {...heading}>
          {title}
        </AppText>
        <AppText size="sm" color="secondary" numberOfLines={2}>
          {subtitle}
        </AppText>
      </View>
      <WorkbenchHeaderActions />
    </View>
  );
}

const styles = StyleSheet.create({
  // The tools' menu hangs over what follows.
  header: { zIndex: 1, minHeight: 56, flexDirection: 'row', alignItems: 'center', gap: Spacing.three },
  titles: { flex: 1 },
});

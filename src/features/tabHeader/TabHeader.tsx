import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/ui/AppText';
import { Spacing, widthForText } from '@/ui/theme';
import { usePageHeading } from '@/ui/usePageHeading';
import { WorkbenchHeaderActions } from './WorkbenchHeaderActions';

type Props = {
  title: string;
  subtitle?: string;
  /** Actions for what the tab shows just now. */
  children?: ReactNode;
};

/** The header of every tab. The title and the alarms keep their places whatever stands between them. */
export function TabHeader({ title, subtitle, children }: Props) {
  const heading = usePageHeading(title);
  return (
    <View style={styles.header}>
      <View style={[styles.titles, { flexBasis: widthForText(96) }]}>
        <AppText size="xl" weight="bold" {...heading}>
          {title}
        </AppText>
        {subtitle ? (
          <AppText size="sm" color="secondary" numberOfLines={2}>
            {subtitle}
          </AppText>
        ) : null}
      </View>
      <View style={styles.actions}>
        {children}
        <WorkbenchHeaderActions />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  // The tools' menu hangs over what follows; the actions go below a title that leaves them no room.
  header: {
    zIndex: 1,
    minHeight: 56,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: Spacing.two,
  },
  titles: { flexGrow: 1, flexShrink: 1 },
  actions: { flexDirection: 'row', alignItems: 'center', gap: Spacing.one, marginLeft: 'auto' },
});

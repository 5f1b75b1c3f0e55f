import { StyleSheet, View } from 'react-native';
import { AppText } from './AppText';
import { SurfaceCard } from './SurfaceCard';
import { Spacing, widthForText } from './theme';

type Side = { label: string; value: string; /** Below it, in small. */ note?: string };

/** What a document is about and what it comes to, before it is sent. */
export function FormSummary({ about, total }: { about: Side; total: Side }) {
  return (
    <SurfaceCard style={styles.row}>
      {[about, total].map(({ label, value, note }, index) => (
        <View key={index} style={[styles.side, { minWidth: widthForText(112) }, index === 1 && styles.end]}>
          <AppText size="xs" color="secondary">
            {label}
          </AppText>
          <AppText weight="bold">{value}</AppText>
          {note ? (
            <AppText size="xs" color="secondary">
              {note}
            </AppText>
          ) : null}
        </View>
      ))}
    </SurfaceCard>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap' },
  side: { flexGrow: 1, flexShrink: 1, gap: Spacing.half },
  end: { alignItems: 'flex-end' },
});

import { StyleSheet } from 'react-native';
import { DetailRow } from './DetailRow';
import { SurfaceCard } from './SurfaceCard';

export type Fact = [label: string, value: string];

/** What is known of a record, each with its name. */
export function FactsCard({ facts, valueLines }: { facts: Fact[]; valueLines?: number }) {
  return (
    <SurfaceCard style={styles.rows}>
      {facts.map(([label, value], place) => (
        // Two of them may go by one word in some language.
        <DetailRow key={place} label={label} value={value} valueLines={valueLines} />
      ))}
    </SurfaceCard>
  );
}

const styles = StyleSheet.create({ rows: { gap: 0 } });

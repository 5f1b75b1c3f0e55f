import { StyleSheet } from 'react-native';
import { DetailRow } from './DetailRow';
import { SurfaceCard } from './SurfaceCard';

export function FactsCard({ facts }: { facts: [label: string, value: string][] }) {
  return (
    <SurfaceCard style={styles.rows}>
      {facts.map(([label, value]) => (
        <DetailRow key={label} label={label} value={value} />
      ))}
    </SurfaceCard>
  );
}

const styles = StyleSheet.create({ rows: { gap: 0 } });

import { StyleSheet } from 'react-native';
import { display } from '@/frame/values';
import { DetailRow } from './DetailRow';
import { SectionHeader } from './SectionHeader';
import { SurfaceCard } from './SurfaceCard';

export type Fact = [label: string, value: string];

/** One fact, or none where nobody has entered its value. */
export function knownFact(label: string, value: unknown): Fact[] {
  const text = display(value, '');
  return text ? [[label, text]] : [];
}

type RowsProps = { facts: Fact[]; valueLines?: number };

/** Facts within a card that holds something else too. */
export function FactRows({ facts, valueLines }: RowsProps) {
  return facts.map(([label, value], index) => (
    // In some languages two of them have the same label.
    <DetailRow key={index} label={label} value={value} valueLines={valueLines} last={index === facts.length - 1} />
  ));
}

export function FactsCard({ title, ...rows }: RowsProps & { title?: string }) {
  return (
    <SurfaceCard style={styles.rows}>
      {title ? <SectionHeader title={title} /> : null}
      <FactRows {...rows} />
    </SurfaceCard>
  );
}

const styles = StyleSheet.create({ rows: { gap: 0 } });

import { StyleSheet } from 'react-native';
import { CardHead } from './CardHead';
import { LabelledValue } from './LabelledValue';
import { QuantityField, type QuantityFieldProps } from './QuantityStepper';
import { SurfaceCard } from './SurfaceCard';

type Props = QuantityFieldProps & {
  name: string;
  code: string;
  /** What there should be. */
  expected: { label: string; value: string };
};

/** A product that somebody stands in front of: how much of it there should be, and how much there is. */
export function CountedLineCard({ name, code, expected, ...field }: Props) {
  return (
    <SurfaceCard>
      <CardHead title={name} lines={[code]} end={<LabelledValue {...expected} size="lg" style={styles.expected} />} />
      <QuantityField {...field} />
    </SurfaceCard>
  );
}

const styles = StyleSheet.create({ expected: { alignItems: 'flex-end' } });

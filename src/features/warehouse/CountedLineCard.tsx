import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { CardHead } from '@/ui/CardHead';
import { LabelledValue } from '@/ui/LabelledValue';
import { QuantityField, type QuantityFieldProps } from '@/ui/QuantityStepper';
import { SurfaceCard } from '@/ui/SurfaceCard';

type Props<Key> = Omit<QuantityFieldProps, 'onChangeText'> & {
  name: string;
  code: string;
  /** The quantity that there should be, and its label. */
  expected: string;
  expectedLabel: string;
  lineKey: Key;
  onType: (lineKey: Key, text: string) => void;
};

/**
 * A product that somebody stands in front of: how much of it there should be, and how much there is. A shelf may have
 * hundreds of them: as long as `onType` stays the same function, only the one in which one types renders again.
 */
export const CountedLineCard = memo(function CountedLineCard<Key extends string | number>(props: Props<Key>) {
  const { name, code, expected, expectedLabel, lineKey, onType, ...field } = props;
  return (
    <SurfaceCard>
      <CardHead
        title={name}
        lines={[code]}
        end={<LabelledValue label={expectedLabel} value={expected} size="lg" style={styles.expected} />}
      />
      <QuantityField {...field} onChangeText={(text) => onType(lineKey, text)} />
    </SurfaceCard>
  );
}) as <Key extends string | number>(props: Props<Key>) => React.ReactNode;

const styles = StyleSheet.create({ expected: { alignItems: 'flex-end' } });

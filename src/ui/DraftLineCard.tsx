import Package from 'lucide/dist/esm/icons/package.mjs';
import type { ReactNode } from 'react';
import { CardHead } from './CardHead';
import { FactPairs } from './FactPairs';
import type { Fact } from './FactsCard';
import { IconTile } from './IconTile';
import { RemoveLineButton } from './QuantityStepper';
import { SurfaceCard } from './SurfaceCard';

type Props = {
  title: string;
  line: string;
  facts: Fact[];
  onRemove: () => void;
  /** Its fields. */
  children: ReactNode;
};

/** A line of a document that is being written. */
export function DraftLineCard({ title, line, facts, onRemove, children }: Props) {
  return (
    <SurfaceCard>
      <CardHead
        start={<IconTile Icon={Package} />}
        title={title}
        lines={[line]}
        end={<RemoveLineButton onPress={onRemove} />}
      />
      <FactPairs facts={facts} />
      {children}
    </SurfaceCard>
  );
}

import { useEffect, useRef } from 'react';
import { useI18n } from '@/i18n/i18n';
import { AppText } from './AppText';
import { Button } from './Button';
import { CardHead } from './CardHead';
import { FactPairs } from './FactPairs';
import type { Fact } from './FactsCard';
import type { IconShape } from './IconDrawing';
import { IconTile } from './IconTile';
import { say } from './say';
import { SurfaceCard } from './SurfaceCard';

type Props = {
  Icon: IconShape;
  title: string;
  /** Tells the record from its neighbours. */
  line: string;
  facts: Fact[];
  note?: string;
  /** The record is among the document's lines. */
  added: boolean;
  addLabel?: string;
  disabled?: boolean;
  onAdd: () => void;
};

/** A record that `CandidateSearch` has found. A document takes it once. */
export function CandidateCard({ Icon, title, line, facts, note, added, addLabel, disabled, onAdd }: Props) {
  const { t } = useI18n();
  const addedLabel = t('details.warehouseOperation.action.added');
  // Several cards may show the same record: only the one that was pressed says it.
  const pressed = useRef(false);
  useEffect(() => {
    if (added && pressed.current) say(addedLabel);
    pressed.current = false;
  }, [added, addedLabel]);
  const add = () => {
    pressed.current = true;
    onAdd();
  };
  return (
    <SurfaceCard>
      <CardHead
        start={<IconTile Icon={Icon} />}
        title={title}
        lines={[line]}
        end={
          <Button size="sm" tone={added ? 'ghost' : 'secondary'} disabled={added || disabled} onPress={add}>
            {added ? addedLabel : (addLabel ?? t('details.warehouseOperation.action.add'))}
          </Button>
        }
      />
      <FactPairs facts={facts} />
      {note ? (
        <AppText size="xs" color="tertiary" numberOfLines={2}>
          {note}
        </AppText>
      ) : null}
    </SurfaceCard>
  );
}

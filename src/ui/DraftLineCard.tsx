import Package from 'lucide/dist/esm/icons/package.mjs';
import type { ReactNode } from 'react';
import { changeLine, type ChangeLines, type DraftLine } from '@/frame/draftLines';
import { display } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { CardHead } from './CardHead';
import { FactPairs } from './FactPairs';
import type { Fact } from './FactsCard';
import { IconTile } from './IconTile';
import { RemoveLineButton } from './QuantityStepper';
import { SurfaceCard } from './SurfaceCard';
import { TextField } from './TextField';
import type { TextName } from './useForm';

type TextProps = { value: string; onChangeText: (text: string) => void };

type Props<Line extends DraftLine> = {
  line: Line;
  changeLines: ChangeLines<Line>;
  facts: Fact[];
  /** Its fields: `field` gives the props of a text field, as a form's own does. */
  children: (field: (name: TextName<Line>) => TextProps) => ReactNode;
};

/** A line of a document that is being written. */
export function DraftLineCard<Line extends DraftLine>({ line, changeLines, facts, children }: Props<Line>) {
  const { t } = useI18n();
  const { key, name, code, unitName } = line;
  return (
    <SurfaceCard>
      <CardHead
        start={<IconTile Icon={Package} />}
        title={name}
        lines={[`${display(code)} · ${display(unitName, t('details.warehouseOperation.field.noUnit'))}`]}
        end={<RemoveLineButton onPress={() => changeLines((lines) => lines.filter((other) => other.key !== key))} />}
      />
      <FactPairs facts={facts} />
      {children((field) => ({
        value: (line[field] ?? '') as string,
        onChangeText: (text) => changeLines((lines) => changeLine(lines, key, { [field]: text } as Partial<Line>)),
      }))}
    </SurfaceCard>
  );
}

export function LineRemark(field: TextProps) {
  const { t } = useI18n();
  return (
    <TextField
      {...field}
      label={t('details.warehouseOperation.field.itemRemark')}
      optional
      placeholder={t('common.optional')}
    />
  );
}

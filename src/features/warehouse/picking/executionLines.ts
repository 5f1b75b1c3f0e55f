import type { PickedLine, PickingTaskRecord } from '@/frame/api/warehouse/pickingTasks';
import { eachOnce } from '@/frame/eachOnce';
import { firstPresent } from '@/frame/firstPresent';
import { exceeds, numberOrZero, numberText, quantityOver } from '@/frame/numbers';
import { positiveId } from '@/frame/positiveId';
import { asArray, display, joinedTexts } from '@/frame/values';

/** The typed texts by the line's id, kept outside the task: reading it again doesn't lose them. */
export type TypedQuantities = { readonly [lineId: number]: string };

type ExecutionLine = ReturnType<typeof executionLines>[number];

/** The lines to pick, with how much of each is picked: all of it, until somebody says otherwise. */
export const executionLines = (task: PickingTaskRecord, typed: TypedQuantities) =>
  eachOnce(asArray(task.items)).flatMap((line) => {
    const id = positiveId(line);
    // The server couldn't tell which one is meant.
    if (!id) return [];
    const planned = numberOrZero(firstPresent(line, 'quantity', 'plannedQuantity'));
    const known = numberOrZero(line.pickedQuantity ?? planned);
    return {
      id,
      name: display(line.productName),
      code: joinedTexts(' · ', line.skuName, line.skuCode),
      planned,
      amount: quantityOver(known, numberText(known, 6), typed[id]),
    };
  });

export const isMispicked = ({ planned, amount }: ExecutionLine) =>
  !(amount.value >= 0) || exceeds(amount.value, planned);

export const pickedLines = (lines: ExecutionLine[]): PickedLine[] =>
  lines.map(({ id, amount }) => ({ id, pickedQuantity: amount.value }));

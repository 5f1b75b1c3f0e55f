import type { PickedQuantities } from '@/frame/api/warehouse/pickingTasks';
import { numberOrZero, openQuantity } from '@/frame/numbers';

/** The progress in percent, from 0 to 100 whatever the server says. */
export const completionOf = (rate: unknown) => Math.min(100, Math.max(0, numberOrZero(rate)));

/** What is still to be picked: the server's own figure, else what is planned less what is picked. */
export const remainingOf = ({ remainingQuantity, plannedQuantity, pickedQuantity }: PickedQuantities) =>
  remainingQuantity ?? openQuantity(numberOrZero(plannedQuantity), numberOrZero(pickedQuantity));

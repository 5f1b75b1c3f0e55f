import { entryOf } from '@/frame/codes';
import { display } from '@/frame/values';
import { Pill, type PillTone } from './Pill';

const tones: Record<string, PillTone> = {
  abnormal: 'danger',
  rejected: 'danger',
  active: 'success',
  completed: 'success',
  paid: 'success',
  received: 'success',
  approved: 'accent',
  confirmed: 'accent',
  delivering: 'accent',
  pending_purchase: 'accent',
  picking: 'accent',
  processing: 'accent',
  shipped: 'accent',
  pending: 'warning',
  pending_inbound: 'warning',
  unpaid: 'warning',
};

type Props = {
  /** The record's status gives the colour, and the text where there is no label. */
  status?: string | number | null;
  label?: string | null;
};

/** A record's status, in the colour that it has everywhere. For any other colour there is `Pill`. */
export function StatusBadge({ status, label }: Props) {
  const ownText = display(status);
  return <Pill tone={entryOf(tones, ownText.toLowerCase()) ?? 'muted'} label={display(label, ownText)} />;
}

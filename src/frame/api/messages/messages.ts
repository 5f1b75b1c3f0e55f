import { keysOf } from '../areas';
import type { Flag, Id, Text } from '../fields';

/** A message of the message centre. */
export type MessageRecord = {
  id?: Id;
  title?: Text;
  content?: Text;
  /** "activity", "order", "payment", "system", "todo" or one of the server's own. */
  type?: Text;
  isRead?: Flag;
  createdAt?: Text;
};

export const outdatedByMessage = keysOf('notifications', 'workbench');

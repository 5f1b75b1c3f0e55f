import type { Translate } from '@/i18n/i18n';
import type { MessageKey } from '@/i18n/messages';
import type { Flag } from './api/fields';
import { display } from './values';

/** The table's key that an address names, if it names one. Plain indexing would also find "constructor". */
export function keyIn<Table extends object>(table: Table, name: unknown): (keyof Table & string) | undefined {
  return typeof name === 'string' && Object.hasOwn(table, name) ? (name as keyof Table & string) : undefined;
}

/** The entry of a table by a code from the server, in exact case. */
export function entryOf<Entry>(table: Record<string, Entry>, code: unknown): Entry | undefined {
  const key = keyIn(table, String(code ?? ''));
  return key === undefined ? undefined : table[key];
}

/** A yes, in whichever of its forms the server sends it. */
export const isYes = (flag: Flag | undefined) => Number(flag) === 1;

/** Whether a record can still be chosen. */
export const usageTexts = {
  active: 'operations.common.status.active',
  inactive: 'operations.common.status.inactive',
} as const;

/** A coded value in the reader's language; one that the app doesn't know shows as it came. */
export function labelOf(table: Record<string, MessageKey>, code: unknown, t: Translate): string {
  const key = entryOf(table, code);
  return key ? t(key) : display(code);
}

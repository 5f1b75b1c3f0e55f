import type { Company } from './company';
import { Refusal, type Route } from './router';
import type { Account } from './staff';
import type { Text } from './words';

/** Something that a person of a company did, or was refused. */
type Write = {
  company: Company;
  account: Account;
  /** Its path, such as "/order/:id/approve", and the right that it needs, such as "erp:order:audit". */
  route: Pick<Route, 'method' | 'path' | 'who'>;
  params: Record<string, string>;
  body: Record<string, unknown>;
  sourceIp: string;
  /** The record that it is about: the one of the address, else the one that was made, else the first of the body. */
  recordId?: number;
  /** The data of the reply. */
  result?: unknown;
  refusal?: Text;
};

const listeners: ((write: Write) => void)[] = [];

/** Tells of every write, in whatever company and area, once it has ended. */
export const onWrite = (listener: (write: Write) => void) => void listeners.push(listener);

export async function perform(write: Write, run: () => unknown): Promise<unknown> {
  try {
    const result = await run();
    tell({ ...write, recordId: recordIdOf(write, result), result });
    return result;
  } catch (error) {
    const refusal = error instanceof Refusal ? error.said : String(error);
    tell({ ...write, recordId: recordIdOf(write), refusal });
    throw error;
  }
}

function tell(write: Write) {
  for (const listener of listeners) {
    try {
      listener(write);
    } catch (error) {
      // What was written stays written.
      console.error(error);
    }
  }
}

function recordIdOf({ params, body }: Write, result?: unknown): number | undefined {
  const made = typeof result === 'object' && result !== null && 'id' in result ? [result.id] : [];
  const named = Object.entries(body).flatMap(([name, value]) => (/id$/i.test(name) ? [value] : []));
  return [...Object.values(params), ...made, ...named].map(Number).find((id) => Number.isInteger(id) && id > 0);
}

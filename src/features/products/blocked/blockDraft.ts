import type { CustomerRecord } from '@/frame/api/customers/customers';
import { customerIdOf } from '@/frame/api/products/blockedCustomers';

/**
 * What a person has changed in a product's block list. It lies over whatever the server has now, so that a colleague's
 * changes join it and undo none of it.
 */
export type BlockDraft = { added: readonly CustomerRecord[]; removed: readonly number[] };

export const nothingChanged: BlockDraft = { added: [], removed: [] };

const has = (customers: readonly CustomerRecord[], id: number) => customers.some((one) => customerIdOf(one) === id);
const idsOf = (customers: readonly CustomerRecord[]) => customers.flatMap((customer) => customerIdOf(customer) ?? []);

/** Whom the product is hidden from once this is saved, the newest last. */
export function chosenCustomers(blocked: readonly CustomerRecord[], { added, removed }: BlockDraft): CustomerRecord[] {
  const kept = blocked.filter((customer) => !removed.includes(customerIdOf(customer) ?? 0));
  const keptIds = new Set(idsOf(kept));
  return [...kept, ...added.filter((customer) => !keptIds.has(customerIdOf(customer) ?? 0))];
}

/** Blocks a customer, or lets them see the product again. */
export function toggled(blocked: readonly CustomerRecord[], draft: BlockDraft, customer: CustomerRecord): BlockDraft {
  const { added, removed } = draft;
  const id = customerIdOf(customer);
  if (!id) return draft;
  const others = {
    added: added.filter((one) => customerIdOf(one) !== id),
    removed: removed.filter((one) => one !== id),
  };
  if (!has(chosenCustomers(blocked, draft), id)) {
    return has(blocked, id) ? others : { ...others, added: [...others.added, customer] };
  }
  return has(blocked, id) ? { ...others, removed: [...others.removed, id] } : others;
}

/** Whether a save would change anything. */
export const changesList = (blocked: readonly CustomerRecord[], { added, removed }: BlockDraft) =>
  idsOf(added).some((id) => !has(blocked, id)) || removed.some((id) => has(blocked, id));

/** The whole list, as the server takes it. */
export const blockedIds = (blocked: readonly CustomerRecord[], draft: BlockDraft): number[] => {
  const chosen = idsOf(chosenCustomers(blocked, draft));
  const isOld = (id: number) => has(blocked, id);
  return [...chosen.filter(isOld).sort((a, b) => a - b), ...chosen.filter((id) => !isOld(id))];
};

import { useState } from 'react';
import { allActive } from '@/frame/allActive';
import { skuIdOf } from '@/frame/api/products/skus';
import { warehouseApi } from '@/frame/api/warehouse/calls';
import { withinSession } from '@/frame/session';
import { asArray, exactQuantity, joinedTexts } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { useUnsavedChangesGuard } from '@/ui/useUnsavedChangesGuard';
import { GivenUp } from '@/ui/useWrite';
import { bookedOf, stockKeyOf, stockOf, type Items, type WarehouseOperationDraftItem } from './operationLines';
import type { WarehouseOperationDraft } from './stockForms';

/**
 * Colleagues go on moving goods while somebody counts: a count of the stock as it was would book them back. So the lines
 * are compared with the books just before they are sent.
 */
export function useLatestStock() {
  const { t } = useI18n();
  const [movedItems, setMovedItems] = useState<Items>();
  const [comparing, setComparing] = useState(false);
  // The count may still come back to be corrected, so leaving would lose it.
  const isGivenUp = useUnsavedChangesGuard(comparing);

  const compare = async (draft: WarehouseOperationDraft): Promise<LatestLine[]> => {
    const lastQuestion = isGivenUp();
    const compared = latestLines(draft.warehouseId, draft.items).finally(async () => {
      if (await isGivenUp()) throw new GivenUp();
    });
    const lines = await withinSession(compared);
    // A new promise means that a question came up. It may have stood open for long, while colleagues moved goods.
    return isGivenUp() === lastQuestion ? lines : compare(draft);
  };

  /** Fails where the stock of a line has changed, and names it; the form goes on from the `movedItems`. */
  const refuseMoved = async (draft: WarehouseOperationDraft) => {
    setComparing(true);
    const lines = await compare(draft).finally(() => setComparing(false));
    const changes = lines.flatMap(({ change }) => change ?? []);
    if (changes.length === 0) return;
    setMovedItems(lines.map(({ item }) => item));
    throw new Error([t('details.warehouseOperation.check.stockMoved'), ...changes].join('\n'));
  };
  return { refuseMoved, movedItems, forgetMovedItems: () => setMovedItems(undefined) };
}

type LatestLine = { item: WarehouseOperationDraftItem; change?: string };

/** Six at a time: of four hundred at once the last would run out of time on a weak line. */
async function latestLines(warehouseId: number | undefined, items: Items): Promise<LatestLine[]> {
  const lines: LatestLine[] = [];
  while (lines.length < items.length) {
    const next = items.slice(lines.length, lines.length + 6);
    lines.push(...(await Promise.all(next.map((item) => latestLine(warehouseId, item)))));
  }
  return lines;
}

async function latestLine(warehouseId: number | undefined, item: WarehouseOperationDraftItem): Promise<LatestLine> {
  const search = { keyword: item.code || item.name, warehouseId, status: undefined };
  // A short code is part of many others, so there may be several pages.
  const rows = asArray(await allActive((page) => warehouseApi.stockCheckProducts({ ...page, ...search })));
  const row = rows.find((candidate) => skuIdOf(candidate) === item.key && stockKeyOf(candidate) === item.stockKey);
  const booked = bookedOf(item);
  const changeTo = (now: string) => `${joinedTexts(' · ', item.name, item.code)}: ${exactQuantity(booked)} → ${now}`;
  if (row) {
    const latest = { ...item, ...stockOf(row), isMissing: undefined };
    const now = bookedOf(latest);
    return { item: latest, change: now === booked ? undefined : changeTo(exactQuantity(now)) };
  }
  return { item: { ...item, isMissing: true }, change: item.isMissing ? undefined : changeTo('-') };
}

import { queryOptions, type QueryKey } from '@tanstack/react-query';
import { positiveId } from './positiveId';
import { asArray, statedTotalOf, type PagedResult } from './values';

const pageSize = 50;

/**
 * Marks the cache keys of these records: each read may take a hundred requests, and so waits until somebody needs it.
 */
export const byWalking = 'by-walking';

type ReadPage<Row> = (params: { page: number; pageSize: number }) => Promise<PagedResult<Row>>;

/**
 * The query for a record that has no call of its own. It is cancelled when no page waits for it any more. A write that
 * deletes the record names its key in `outdate`: nobody walks the whole list for it then.
 */
export const recordFromList = <Row extends { id?: unknown }>(
  key: QueryKey,
  readPage: ReadPage<Row>,
  id: number,
  lastPage?: number,
) =>
  queryOptions({
    queryKey: [...key, byWalking, id],
    queryFn: ({ signal }) => findPagedRecordById(readPage, id, signal, lastPage),
  });

/**
 * Walks the list up to the record; `null` where it doesn't hold it. The reply's total tells where the list ends; where
 * there is none, a page that isn't full does.
 */
export async function findPagedRecordById<Row extends { id?: unknown }>(
  readPage: ReadPage<Row>,
  id: number,
  signal: AbortSignal,
  lastPage = 1000,
): Promise<Row | null> {
  for (let page = 1; page <= lastPage && !signal.aborted; page += 1) {
    const reply = await readPage({ page, pageSize });
    const rows = asArray(reply);
    const record = rows.find((row) => positiveId(row) === id);
    if (record) return record;
    const total = statedTotalOf(reply);
    const isLast = total ? page * pageSize >= total : rows.length < pageSize;
    if (isLast || rows.length === 0) return null;
  }
  return null;
}

import { positiveId } from './positiveId';
import { asArray, statedTotalOf, type PagedResult } from './values';

const pageSize = 50;

/**
 * A record that has no call of its own, found by walking its list; `null` where the list doesn't hold it. The reply's
 * total tells where the list ends; where there is none, a page that isn't full does.
 *
 * A write that deletes the record names its key in `outdate`: nobody walks the whole list for it then.
 */
export async function findPagedRecordById<Row extends { id?: unknown }>(
  readPage: (params: { page: number; pageSize: number }) => Promise<PagedResult<Row>>,
  id: number,
  lastPage = 1000,
): Promise<Row | null> {
  for (let page = 1; page <= lastPage; page += 1) {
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

import type { RequestParams } from './restClient';
import { asArray, totalOf, type PagedResult } from './values';

/** Everything that a form can choose from: where there is more than a page, the others follow, by the same call. */
export async function allActive<Row>(
  list: (params: RequestParams) => Promise<PagedResult<Row>>,
  signal?: AbortSignal,
): Promise<PagedResult<Row>> {
  const readPage = (page: number) => list({ page, pageSize: 50, status: 'active' });
  const first = await readPage(1);
  const total = totalOf(first);
  const rows = asArray(first);
  for (let page = 2; rows.length < total && !signal?.aborted; page += 1) {
    const more = asArray(await readPage(page));
    if (more.length === 0) break;
    rows.push(...more);
  }
  return rows;
}

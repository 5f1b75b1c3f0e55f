import type { RequestParams } from './restClient';
import { asArray, totalOf, type PagedResult } from './values';

/** A company may have thousands of suppliers, and a form waits for the last. Browsers send no more at a time. */
const atOnce = 6;

/** Everything that a form can choose from: where there is more than a page, the others follow, by the same call. */
export async function allActive<Row>(
  list: (params: RequestParams) => Promise<PagedResult<Row>>,
  signal?: AbortSignal,
): Promise<PagedResult<Row>> {
  const readPage = (page: number) => list({ page, pageSize: 50, status: 'active' });
  const first = await readPage(1);
  const total = totalOf(first);
  const rows = asArray(first);
  const last = Math.ceil(total / rows.length);
  for (let page = 2; page <= last && !signal?.aborted; page += atOnce) {
    const pages = Array.from({ length: Math.min(atOnce, last - page + 1) }, (_, index) => readPage(page + index));
    const more = (await Promise.all(pages)).flatMap((reply) => asArray(reply));
    if (more.length === 0) break;
    rows.push(...more);
  }
  return rows;
}

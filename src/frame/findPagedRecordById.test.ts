import { findPagedRecordById } from './findPagedRecordById';

type Reply = { items: { id: number | string }[]; total?: number | null };

/** A page of the list; the ids count on over its pages, and the server sends them as text. */
const page = (page: number, rows: number, total?: number | null): Reply => ({
  items: Array.from({ length: rows }, (_, index) => ({ id: String((page - 1) * 50 + index + 1) })),
  total,
});

it.each<[string, (number: number) => Reply, boolean, number]>([
  ['on the page that holds the record', (number) => page(number, 50, 5000), true, 2],
  ['at the end that the total names', (number) => page(number, 50, 60), true, 2],
  ['after a short page with more to come', (number) => page(number, number === 1 ? 49 : 50, 5000), true, 2],
  ['at the total', (number) => page(number, 50, 50), false, 1],
  ['at an empty page, whatever the total', (number) => page(number, number === 1 ? 50 : 0, 5000), false, 2],
  ['at a short page without a total', (number) => page(number, number === 1 ? 50 : 4), false, 2],
  ['at a short page where the total says nothing', (number) => page(number, 49, 0), false, 1],
  ['after its last page', () => page(1, 50, 1e6), false, 100],
])('a walk ends %s', async (_, reply, found, pages) => {
  const readPage = jest.fn(async (params: { page: number; pageSize: number }) => reply(params.page));
  expect(await findPagedRecordById(readPage, 60, new AbortController().signal, 100)).toEqual(
    found ? { id: '60' } : null,
  );
  expect(readPage).toHaveBeenCalledTimes(pages);
  expect(readPage).toHaveBeenLastCalledWith({ page: pages, pageSize: 50 });
});

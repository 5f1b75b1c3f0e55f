import { allActive } from './allActive';

const rows = (count: number) => Array.from({ length: count }, (_, index) => ({ id: index + 1 }));

it.each([
  ['all that a page holds', 50, 50, 1],
  ['a page without a total', 50, undefined, 1],
  ['all pages', 120, 120, 3],
  ['what there is, where the total promises more', 60, 500, 10],
])('gives %s', async (_, count, total, pages) => {
  const list = jest.fn(async ({ page }: Record<string, unknown>) => {
    const from = 50 * (Number(page) - 1);
    return { items: rows(count).slice(from, from + 50), total };
  });
  expect(await allActive(list)).toEqual(rows(count));
  expect(list.mock.calls).toEqual(
    Array.from({ length: pages }, (_, index) => [{ page: index + 1, pageSize: 50, status: 'active' }]),
  );
});

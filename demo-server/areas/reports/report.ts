import { contains, pageOf } from '../../collection';
import { skuTexts, type Sku } from '../../data/products';

type Plan<Fact, Figures> = {
  /** Facts with the same value stand in one row: those of a day, of a product. */
  by: (fact: Fact) => unknown;
  /** The fields that name a row, such as its date. */
  name: (fact: Fact) => object;
  /** The totals of some facts: of those in a row, and of all of them. */
  figures: (facts: Fact[]) => Figures;
  /** What the rows are sorted by, the largest first. */
  rank: (row: Figures, fact: Fact) => number | string;
};

/** One page of a report, with the totals of all pages. */
export function reportOf<Fact, Figures extends object>(
  query: URLSearchParams,
  facts: Fact[],
  { by, name, figures, rank }: Plan<Fact, Figures>,
) {
  const groups = new Map<unknown, [Fact, ...Fact[]]>();
  for (const fact of facts) {
    const group = groups.get(by(fact));
    if (group) group.push(fact);
    else groups.set(by(fact), [fact]);
  }
  const rows = [...groups.values()]
    .map((group) => {
      const row = figures(group);
      return { rank: rank(row, group[0]), row: { ...name(group[0]), ...row } };
    })
    .sort((a, b) => Number(a.rank < b.rank) - Number(a.rank > b.rank))
    .map(({ row }) => row);
  return { ...pageOf(rows, query), summary: figures(facts) };
}

export const countOf = <Fact>(facts: Fact[], valueOf: (fact: Fact) => unknown): number =>
  new Set(facts.map(valueOf)).size;

type OfSku = { sku: Sku };

/** Products are found by their own texts and by those of their supplier. */
export const productSearch = {
  keyword: contains(({ sku }: OfSku) => [...skuTexts(sku), sku.product.supplier?.name, sku.product.supplier?.code]),
};

export const productNames = ({ sku }: OfSku) => ({
  productName: sku.product.name,
  categoryName: sku.product.category.name,
  skuName: sku.skuName,
  unitName: sku.unit.name,
});

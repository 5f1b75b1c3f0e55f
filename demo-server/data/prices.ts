import { part, type Company } from '../company';
import { ago, day, round } from '../values';
import { regularsOf, type Customer } from './customers';
import { masterDataOf } from './masterData';
import { priceOf, skusOf, type Sku } from './products';

/** A price of its own for everybody, for a group of customers or for one of them. */
export type PriceRule = {
  id: number;
  skuId: number;
  targetType: 'all' | 'customer_group' | 'customer';
  /** The group or the customer. */
  targetId?: number;
  price: number;
  priority: number;
  status: 0 | 1;
  startAt?: string;
  endAt?: string;
  createdAt: string;
};

export const priceRulesOf = part<PriceRule[]>({
  empty: () => [],
  filled: (company) => {
    const groups = masterDataOf(company).customerGroups;
    const customers = regularsOf(company);
    return skusOf(company)
      .filter((_, index) => index % 3 === 0)
      .map((sku, index): PriceRule => {
        const kind = index % 4;
        const target =
          kind === 0
            ? ({ targetType: 'all', priority: 0 } as const)
            : kind === 1
              ? ({ targetType: 'customer_group', targetId: groups[index % groups.length]!.id, priority: 10 } as const)
              : ({ targetType: 'customer', targetId: customers[(index * 5) % 20]!.id, priority: 20 } as const);
        return {
          ...target,
          id: 701 + index,
          skuId: sku.id,
          price: round(sku.price * (0.9 + (index % 5) / 50)),
          status: index % 9 === 8 ? 0 : 1,
          startAt: index % 3 ? day(-20) : undefined,
          endAt: index % 2 ? day(40) : undefined,
          createdAt: ago(120 + index * 640),
        };
      });
  },
});

const isFor = (rule: PriceRule, customer: Customer) =>
  rule.targetType === 'all' || rule.targetId === (rule.targetType === 'customer' ? customer.id : customer.group.id);

/** What a customer pays today and why: the price agreed with them, that of their group, the shop's, or the list price. */
export function quoteOf(company: Company, sku: Sku, customer: Customer) {
  const rules = priceRulesOf(company)
    .filter((rule) => rule.skuId === sku.id && rule.status === 1 && isFor(rule, customer))
    .sort((a, b) => b.priority - a.priority);
  const discounted = (customer.group.discountRate ?? 1) !== 1;
  const rule = rules.find(({ targetType }) => targetType !== 'all' || !discounted);
  if (rule) return { price: rule.price, source: rule.targetType };
  return { price: priceOf(sku, customer), source: discounted ? 'customer_group' : 'sku_default' } as const;
}

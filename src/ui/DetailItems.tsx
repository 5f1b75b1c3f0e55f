import { firstPresent } from '@/frame/firstPresent';
import { display, money } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { CardHead } from './CardHead';
import { FactPairs } from './FactPairs';
import type { Fact } from './FactsCard';
import { LineQuantity, ProductLines } from './ProductLines';
import { SurfaceCard } from './SurfaceCard';

const names = {
  name: ['productName', 'skuName', 'name', 'title'],
  code: ['skuCode', 'productCode', 'code'],
  quantity: ['quantity', 'orderQuantity', 'purchaseQuantity', 'inboundQuantity', 'outboundQuantity', 'actualQuantity'],
  price: ['unitPrice', 'purchasePrice', 'price'],
  amount: ['amount', 'totalAmount'],
} as const;

type Name = (typeof names)[keyof typeof names][number];

/** A line of a purchase, a stock document, a delivery or a product. Each has its own names for the same things. */
export type DetailLineItem = { [Field in Name]?: unknown };

type Props = {
  title: string;
  items: DetailLineItem[];
  emptyText: string;
  /** Lines that nobody buys or sells have no amount, which isn't the same as one of 0. */
  optionalAmount?: boolean;
};

/** The lines of a document, with what they cost. */
export function DetailItems({ title, items, emptyText, optionalAmount }: Props) {
  const { t } = useI18n();
  const amountOf = (item: DetailLineItem): Fact[] => {
    const amount = firstPresent(item, ...names.amount);
    return amount === undefined && optionalAmount ? [] : [[t('details.field.amount'), money(amount)]];
  };
  return (
    <ProductLines title={title} empty={emptyText} lines={items}>
      {(item) => (
        <SurfaceCard>
          <CardHead
            title={display(firstPresent(item, ...names.name))}
            lines={[display(firstPresent(item, ...names.code))]}
            end={<LineQuantity value={firstPresent(item, ...names.quantity)} />}
          />
          <FactPairs
            facts={[[t('details.field.price'), money(firstPresent(item, ...names.price))], ...amountOf(item)]}
          />
        </SurfaceCard>
      )}
    </ProductLines>
  );
}

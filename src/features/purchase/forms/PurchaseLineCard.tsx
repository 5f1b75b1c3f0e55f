import { memo } from 'react';
import { display, money } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { DraftLineCard, LineRemark } from '@/ui/DraftLineCard';
import { QuantityField } from '@/ui/QuantityStepper';
import { numberInput, TextField } from '@/ui/TextField';
import { lineAmount, priceOf, type ChangeItems, type PurchaseOperationDraftItem } from './operationLines';

const labels = {
  task: { quantity: 'details.purchaseTask.field.plannedQuantity', price: 'details.purchaseTask.field.purchasePrice' },
  order: {
    quantity: 'details.purchaseOperation.field.purchaseQuantity',
    price: 'details.purchaseOperation.field.purchaseUnitPrice',
  },
} as const;

type Props = {
  kind: keyof typeof labels;
  priceRequired: boolean;
  item: PurchaseOperationDraftItem;
  /** Has to stay the same function, so that typing in one line doesn't render the others. */
  changeItems: ChangeItems;
};

/** How much of a product is purchased, and at what price. */
export const PurchaseLineCard = memo(function PurchaseLineCard({ kind, priceRequired, item, changeItems }: Props) {
  const { t } = useI18n();
  return (
    <DraftLineCard
      line={item}
      changeLines={changeItems}
      facts={[
        [t('details.purchaseOperation.field.supplierId'), display(item.supplierId)],
        [t('details.purchaseOperation.field.buyerId'), display(item.buyerId)],
        [t('details.field.price'), money(priceOf(item))],
        [t('details.field.amount'), money(lineAmount(item))],
      ]}
    >
      {(field) => (
        <>
          <QuantityField {...field('quantityDraft')} label={t(labels[kind].quantity)} least={1} />
          <TextField
            {...field('unitPriceDraft')}
            {...numberInput}
            label={t(labels[kind].price)}
            required={priceRequired}
            optional={!priceRequired}
            placeholder={t(
              priceRequired
                ? 'details.purchaseOperation.placeholder.tempPriceRequired'
                : 'details.purchaseOperation.placeholder.priceOptionalUseSupplier',
            )}
          />
          <LineRemark {...field('remarkDraft')} />
        </>
      )}
    </DraftLineCard>
  );
});

import { memo } from 'react';
import { display, exactQuantity, money } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { DraftLineCard } from '@/ui/DraftLineCard';
import { QuantityField } from '@/ui/QuantityStepper';
import { TextField } from '@/ui/TextField';
import { lineAmount, priceOf, type ChangeItems, type PurchaseOperationDraftItem } from './operationLines';

type Props = { item: PurchaseOperationDraftItem; changeItems: ChangeItems };

/** How much of a line goes back, from which batch and why. */
export const ReturnLineCard = memo(function ReturnLineCard({ item, changeItems }: Props) {
  const { t } = useI18n();
  return (
    <DraftLineCard
      line={item}
      changeLines={changeItems}
      facts={[
        [t('details.purchaseOperation.field.returnableQuantity'), exactQuantity(item.returnableQuantity)],
        [t('details.purchaseOperation.field.buyerId'), display(item.buyerId)],
        [t('details.field.price'), money(priceOf(item))],
        [t('details.field.amount'), money(lineAmount(item))],
      ]}
    >
      {(field) => (
        <>
          <QuantityField
            {...field('quantityDraft')}
            label={t('details.purchaseOperation.field.returnQuantity')}
            least={1}
            most={item.returnableQuantity}
          />
          <TextField
            {...field('batchNoDraft')}
            label={t('details.warehouseOperation.field.batchNo')}
            optional
            placeholder={t('details.purchaseOperation.placeholder.batchFifo')}
          />
          <TextField
            {...field('reasonDraft')}
            label={t('details.purchaseOperation.field.returnReason')}
            optional
            placeholder={t('details.purchaseOperation.placeholder.returnReason')}
          />
        </>
      )}
    </DraftLineCard>
  );
});

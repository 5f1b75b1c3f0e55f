import { display, money, quantity } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { DraftLineCard } from '@/ui/DraftLineCard';
import { QuantityField } from '@/ui/QuantityStepper';
import { TextField } from '@/ui/TextField';
import {
  lineAmount,
  priceOf,
  removeItem,
  updateItem,
  type ChangeItems,
  type PurchaseOperationDraftItem,
} from './operationLines';

type Props = { item: PurchaseOperationDraftItem; changeItems: ChangeItems };

/** How much of a line goes back, from which batch and why. */
export function ReturnLineCard({ item, changeItems }: Props) {
  const { t } = useI18n();
  const update = (typed: Partial<PurchaseOperationDraftItem>) => changeItems((all) => updateItem(all, item.key, typed));
  return (
    <DraftLineCard
      title={item.name}
      line={`${item.code} · ${item.unitName}`}
      facts={[
        [t('details.purchaseOperation.field.returnableQuantity'), quantity(item.returnableQuantity)],
        [t('details.purchaseOperation.field.buyerId'), display(item.buyerId)],
        [t('details.field.price'), money(priceOf(item))],
        [t('details.field.amount'), money(lineAmount(item))],
      ]}
      onRemove={() => changeItems((all) => removeItem(all, item.key))}
    >
      <QuantityField
        label={t('details.purchaseOperation.field.returnQuantity')}
        least={1}
        value={item.quantityDraft}
        onChangeText={(quantityDraft) => update({ quantityDraft })}
      />
      <TextField
        label={t('details.warehouseOperation.field.batchNo')}
        optional
        placeholder={t('details.purchaseOperation.placeholder.batchFifo')}
        value={item.batchNoDraft}
        onChangeText={(batchNoDraft) => update({ batchNoDraft })}
      />
      <TextField
        label={t('details.purchaseOperation.field.returnReason')}
        optional
        placeholder={t('details.purchaseOperation.placeholder.returnReason')}
        value={item.reasonDraft}
        onChangeText={(reasonDraft) => update({ reasonDraft })}
      />
    </DraftLineCard>
  );
}

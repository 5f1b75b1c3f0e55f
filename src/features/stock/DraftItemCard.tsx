import { display, money, quantity } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { DraftLineCard } from '@/ui/DraftLineCard';
import { FieldPair } from '@/ui/FieldPair';
import { QuantityField } from '@/ui/QuantityStepper';
import { numberInput, TextField } from '@/ui/TextField';
import {
  costOfItem,
  countText,
  removeItem,
  updateItem,
  type ChangeItems,
  type WarehouseOperationDraftItem,
} from './operationLines';
import type { LineFields } from './operations';

type Props = {
  item: WarehouseOperationDraftItem;
  fields: LineFields;
  changeItems: ChangeItems;
};

export function DraftItemCard({ item, fields, changeItems }: Props) {
  const { t } = useI18n();
  const { skuId } = item;
  const update = (typed: Partial<WarehouseOperationDraftItem>) => changeItems((all) => updateItem(all, skuId, typed));
  return (
    <DraftLineCard
      title={item.name}
      line={`${display(item.code)} · ${display(item.unitName, t('details.warehouseOperation.field.noUnit'))}`}
      facts={[
        [t('details.stock.field.currentQuantity'), quantity(item.currentQuantity)],
        [t('details.stock.field.availableQuantity'), quantity(item.availableQuantity)],
        [t('details.stock.field.batch'), display(item.batchNoDraft)],
        [t('details.stock.field.cost'), money(costOfItem(item))],
      ]}
      onRemove={() => changeItems((all) => removeItem(all, skuId))}
    >
      {fields.quantity ? (
        <QuantityField
          label={t(fields.quantity)}
          least={1}
          value={item.quantityDraft}
          onChangeText={(quantityDraft) => update({ quantityDraft })}
        />
      ) : null}
      {fields.count ? (
        <QuantityField
          label={t(fields.count)}
          least={0}
          value={countText(item)}
          onChangeText={(actualQuantityDraft) => update({ actualQuantityDraft })}
        />
      ) : null}
      {fields.cost ? (
        <TextField
          {...numberInput}
          label={t(fields.cost)}
          optional
          placeholder="0.00"
          value={item.unitCostDraft}
          onChangeText={(unitCostDraft) => update({ unitCostDraft })}
        />
      ) : null}
      {fields.latestCost ? (
        <TextField
          {...numberInput}
          label={t(fields.latestCost)}
          required
          placeholder="0.00"
          value={item.latestUnitCostDraft}
          onChangeText={(latestUnitCostDraft) => update({ latestUnitCostDraft })}
        />
      ) : null}
      <TextField
        label={t('details.warehouseOperation.field.batchNo')}
        optional
        placeholder={t('common.optional')}
        value={item.batchNoDraft}
        onChangeText={(batchNoDraft) => update({ batchNoDraft })}
      />
      {fields.dates ? (
        <FieldPair>
          <TextField
            label={t('details.purchaseInbound.field.productionDate')}
            optional
            placeholder="YYYY-MM-DD"
            value={item.productionDateDraft}
            onChangeText={(productionDateDraft) => update({ productionDateDraft })}
          />
          <TextField
            label={t('details.stock.field.expiry')}
            optional
            placeholder="YYYY-MM-DD"
            value={item.expiryDateDraft}
            onChangeText={(expiryDateDraft) => update({ expiryDateDraft })}
          />
        </FieldPair>
      ) : null}
      <TextField
        label={t('details.warehouseOperation.field.itemRemark')}
        optional
        placeholder={t('common.optional')}
        value={item.remarkDraft}
        onChangeText={(remarkDraft) => update({ remarkDraft })}
      />
    </DraftLineCard>
  );
}

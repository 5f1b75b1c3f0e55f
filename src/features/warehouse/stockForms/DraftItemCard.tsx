import { memo } from 'react';
import type { ChangeLines } from '@/frame/draftLines';
import { display, exactQuantity, money } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { DraftLineCard, LineRemark } from '@/ui/DraftLineCard';
import { QuantityField } from '@/ui/QuantityStepper';
import { numberInput, TextField } from '@/ui/TextField';
import { costOf, countOf, type WarehouseOperationDraftItem } from './operationLines';
import type { LineFields } from './stockForms';
import { ShelfLifeFields } from './ShelfLifeFields';

type Props = {
  item: WarehouseOperationDraftItem;
  fields: LineFields;
  /** Has to stay the same function, so that typing in one line doesn't render the others. */
  changeItems: ChangeLines<WarehouseOperationDraftItem>;
};

export const DraftItemCard = memo(function DraftItemCard({ item, fields, changeItems }: Props) {
  const { t } = useI18n();
  return (
    <DraftLineCard
      line={item}
      changeLines={changeItems}
      facts={[
        [t('details.stock.field.currentQuantity'), exactQuantity(item.currentQuantity)],
        [t('details.stock.field.availableQuantity'), exactQuantity(item.availableQuantity)],
        [t('details.stock.field.batch'), display(item.batchNoDraft)],
        [t('details.stock.field.cost'), money(costOf(item))],
      ]}
    >
      {(field) => (
        <>
          {fields.quantity ? (
            <QuantityField
              {...field('quantityDraft')}
              label={t(fields.quantity)}
              least={1}
              most={fields.limited && item.availableQuantity}
            />
          ) : null}
          {fields.count ? (
            <QuantityField
              {...field('actualQuantityDraft')}
              label={t(fields.count)}
              least={0}
              value={countOf(item).text}
              exact={countOf(item).value}
            />
          ) : null}
          {fields.cost ? (
            <TextField
              {...field('unitCostDraft')}
              {...numberInput}
              label={t(fields.cost)}
              optional
              placeholder="0.00"
            />
          ) : null}
          {fields.latestCost ? (
            <TextField
              {...field('latestUnitCostDraft')}
              {...numberInput}
              label={t(fields.latestCost)}
              required
              placeholder="0.00"
            />
          ) : null}
          <TextField
            {...field('batchNoDraft')}
            label={t('details.warehouseOperation.field.batchNo')}
            optional
            placeholder={t('common.optional')}
          />
          {fields.dates ? (
            <ShelfLifeFields production={field('productionDateDraft')} expiry={field('expiryDateDraft')} />
          ) : null}
          <LineRemark {...field('remarkDraft')} />
        </>
      )}
    </DraftLineCard>
  );
});

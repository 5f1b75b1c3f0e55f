import { memo, type ComponentProps } from 'react';
import type { PurchaseBuyerRecord } from '@/frame/api/purchase/buyers';
import type { SupplierRecord } from '@/frame/api/purchase/suppliers';
import { quantityToPurchase, type PurchaseTaskLine } from '@/frame/api/purchase/tasks';
import { asArray, exactQuantity, type PagedResult } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { ChoiceField } from '@/ui/ChoiceField';
import { FactPairs } from '@/ui/FactPairs';
import { FieldPair } from '@/ui/FieldPair';
import { ProductLineCard } from '@/ui/ProductLines';
import { numberInput, TextField } from '@/ui/TextField';
import { buyerOptions, supplierOptions } from '../choices';
import { fillFaults, lineFill, type LineFill } from './taskFill';

type Choices<Row> = ComponentProps<typeof ChoiceField>['list'] & { data: PagedResult<Row> };

type Props = {
  lineId: number;
  line: PurchaseTaskLine;
  edits: Partial<LineFill> | undefined;
  onChange: (lineId: number, edits: Partial<LineFill>) => void;
  suppliers: Choices<SupplierRecord>;
  buyers: Choices<PurchaseBuyerRecord>;
};

/** From whom, by whom, how much and at what price the goods of a line are purchased now. */
export const FillLineCard = memo(function FillLineCard({ lineId, line, edits, onChange, suppliers, buyers }: Props) {
  const { t } = useI18n();
  const fill = lineFill(line, edits);
  const text = (name: 'purchaseQuantity' | 'purchasePrice' | 'remark') => ({
    value: fill[name],
    onChangeText: (typed: string) => onChange(lineId, { [name]: typed }),
  });
  const faults = fillFaults(line, fill, t);
  const choice = (name: 'supplierId' | 'buyerId') => ({
    value: fill[name],
    onChange: (id: number | null) => onChange(lineId, { [name]: id ?? undefined }),
    allowClear: true,
    clearLabel: t('details.purchaseTask.field.unassigned'),
  });
  // The line's supplier and buyer may be inactive by now, and so not among the options.
  const ownSupplier = { id: line.supplierId, name: line.supplierName };
  const ownBuyer = { id: line.buyerId, name: line.buyerName };
  const amounts = [line.plannedQuantity, line.purchasedQuantity, quantityToPurchase(line)];

  return (
    <ProductLineCard line={line}>
      <FactPairs
        facts={[[t('details.purchaseTask.field.plannedPurchasedRemaining'), amounts.map(exactQuantity).join(' / ')]]}
      />
      <ChoiceField
        {...choice('supplierId')}
        label={t('details.field.supplier')}
        required
        placeholder={t('details.purchaseTask.placeholder.supplier')}
        list={suppliers}
        options={supplierOptions([...asArray(suppliers.data), ownSupplier])}
      />
      <ChoiceField
        {...choice('buyerId')}
        label={t('details.field.buyer')}
        optional
        placeholder={t('details.purchaseTask.placeholder.buyer')}
        list={buyers}
        options={buyerOptions([...asArray(buyers.data), ownBuyer])}
      />
      <FieldPair>
        <TextField
          {...numberInput}
          {...text('purchaseQuantity')}
          label={t('details.purchaseTask.field.currentPurchaseQuantity')}
          required
          placeholder="0"
          error={Boolean(faults.purchaseQuantity)}
        />
        <TextField
          {...numberInput}
          {...text('purchasePrice')}
          label={t('details.purchaseTask.field.purchasePrice')}
          required
          placeholder="0.00"
          error={Boolean(faults.purchasePrice)}
        />
      </FieldPair>
      <TextField {...text('remark')} label={t('details.field.remark')} optional placeholder={t('common.optional')} />
    </ProductLineCard>
  );
});

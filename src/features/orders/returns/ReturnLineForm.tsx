import { memo } from 'react';
import { exactQuantity } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { AppText } from '@/ui/AppText';
import { FactPairs } from '@/ui/FactPairs';
import { ProductLineCard } from '@/ui/ProductLines';
import { numberInput, TextField } from '@/ui/TextField';
import type { ReturnableLine, ReturnLineDraft } from './returnDraft';

type Props = {
  line: ReturnableLine;
  draft: ReturnLineDraft | undefined;
  /** Has to stay the same function, so that typing in one line doesn't render the others. */
  onChange: (lineId: number, next: ReturnLineDraft) => void;
};

/** How much of one line of the order comes back. */
export const ReturnLineForm = memo(function ReturnLineForm({ line, draft, onChange }: Props) {
  const { t } = useI18n();
  const change = (next: ReturnLineDraft) => onChange(line.id, next);
  return (
    <ProductLineCard
      line={line}
      corner={
        <AppText size="sm" weight="bold" color="success">
          {t('details.order.item.returnable')} {exactQuantity(line.available)}
        </AppText>
      }
    >
      <FactPairs
        facts={[
          [t('details.returnCreate.item.ordered'), exactQuantity(line.quantity)],
          [t('details.returnCreate.item.returned'), exactQuantity(line.returnedQuantity)],
        ]}
      />
      <TextField
        {...numberInput}
        label={t('details.returnCreate.field.returnQuantity')}
        required
        placeholder="0"
        value={draft?.quantity ?? ''}
        onChangeText={(text) => change({ quantity: text })}
      />
      <TextField
        {...numberInput}
        label={t('details.returnCreate.field.costPrice')}
        optional
        placeholder="0"
        value={draft?.costPrice ?? ''}
        onChangeText={(text) => change({ costPrice: text })}
      />
      <TextField
        label={t('details.returnCreate.field.itemRemark')}
        optional
        placeholder={t('details.returnCreate.placeholder.itemRemark')}
        value={draft?.remark ?? ''}
        onChangeText={(text) => change({ remark: text })}
      />
    </ProductLineCard>
  );
});

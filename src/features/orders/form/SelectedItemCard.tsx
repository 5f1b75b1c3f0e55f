import { numberOrZero } from '@/frame/numbers';
import { money } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { AppText } from '@/ui/AppText';
import { FieldPair } from '@/ui/FieldPair';
import { InlineRow } from '@/ui/InlineRow';
import { ProductLineCard } from '@/ui/ProductLines';
import { RemoveLineButton } from '@/ui/QuantityStepper';
import { numberInput, TextField } from '@/ui/TextField';
import { priceOf, removeItem, updateItem, type ChangeItems, type OrderFormItem } from './orderFormItems';

type Props = { item: OrderFormItem; changeItems: ChangeItems };

/** A line whose product is not among those that were found. */
export function SelectedItemCard({ item, changeItems }: Props) {
  const { t } = useI18n();
  const { key } = item;
  const price = priceOf(item);
  return (
    <ProductLineCard
      line={item}
      corner={<RemoveLineButton onPress={() => changeItems((items) => removeItem(items, key))} />}
    >
      <InlineRow>
        <AppText size="sm" weight="bold" color="accent">
          {money(price)}
        </AppText>
        <AppText size="sm" weight="semibold">
          {t('orders.form.field.itemAmount')} {money(numberOrZero(item.quantity) * price)}
        </AppText>
      </InlineRow>
      <FieldPair widths={[116, 196]}>
        <TextField
          {...numberInput}
          label={t('orders.form.field.quantity')}
          required
          value={item.quantityDraft}
          onChangeText={(quantityDraft) => changeItems((items) => updateItem(items, key, { quantityDraft }))}
        />
        <TextField
          label={t('orders.form.field.itemRemark')}
          optional
          value={item.remarkDraft}
          onChangeText={(remarkDraft) => changeItems((items) => updateItem(items, key, { remarkDraft }))}
        />
      </FieldPair>
    </ProductLineCard>
  );
}

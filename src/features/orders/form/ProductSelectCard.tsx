import Package from 'lucide/dist/esm/icons/package.mjs';
import Plus from 'lucide/dist/esm/icons/plus.mjs';
import { StyleSheet, View } from 'react-native';
import type { OrderSelectProductRow } from '@/frame/api/orders/selectProducts';
import { numberOrZero } from '@/frame/numbers';
import { display, money, quantity } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { AppText } from '@/ui/AppText';
import { cardName } from '@/ui/cardName';
import { InlineRow } from '@/ui/InlineRow';
import { skippedOffScreen } from '@/ui/offScreen';
import { ProductPicture } from '@/ui/ProductPicture';
import { QuantityStepper } from '@/ui/QuantityStepper';
import { RoundButton } from '@/ui/RoundButton';
import { FieldLabel, TextField } from '@/ui/TextField';
import { Colors, Radius, Spacing } from '@/ui/theme';
import {
  addProduct,
  decrementItem,
  incrementItem,
  priceOf,
  quantityDraftAmount,
  removeItem,
  skuIdOf,
  updateItem,
  type ChangeItems,
  type OrderFormItem,
} from './orderFormItems';

type Props = {
  record: OrderSelectProductRow;
  /** The lines that hold the product: one, but for imported orders. */
  selectedItems: OrderFormItem[];
  changeItems: ChangeItems;
};

/** A product that was found, with its lines once it is in the order. */
export function ProductSelectCard({ record, selectedItems, changeItems }: Props) {
  const { t } = useI18n();
  const isSelected = selectedItems.length > 0;
  const price = numberOrZero(selectedItems[0]?.effectivePrice ?? priceOf(record));
  return (
    <View style={[styles.card, isSelected && styles.selected]}>
      <View ref={cardName(display(record.productName), display(record.skuName))} style={styles.summary}>
        <ProductPicture uri={record.productImage ?? record.imageUrl ?? record.skuImage} size={54} Icon={Package} />
        <View style={styles.texts}>
          <AppText size="sm" weight="bold" numberOfLines={2}>
            {display(record.productName)}
          </AppText>
          <AppText size="xs" color="secondary" numberOfLines={2}>
            {display(record.skuName)} · {display(record.skuCode)}
          </AppText>
          <View style={styles.facts}>
            <AppText size="sm" weight="bold" color="accent">
              {money(price)}
            </AppText>
            <AppText size="xs" color="secondary">
              {t('orders.form.field.stock')} {quantity(record.availableQuantity)}
            </AppText>
          </View>
        </View>
        {isSelected || skuIdOf(record) === 0 ? null : (
          <RoundButton
            Icon={Plus}
            tone="accent"
            label={t('orders.form.accessibility.addProduct')}
            onPress={() => changeItems((items) => addProduct(items, record))}
          />
        )}
      </View>
      {selectedItems.map((item) => (
        <ItemPanel key={item.key} item={item} price={item.effectivePrice ?? price} changeItems={changeItems} />
      ))}
    </View>
  );
}

type PanelProps = { item: OrderFormItem; price: number | string; changeItems: ChangeItems };

function ItemPanel({ item, price, changeItems }: PanelProps) {
  const { t } = useI18n();
  const { key } = item;
  return (
    <View style={styles.panel}>
      <InlineRow>
        <FieldLabel label={t('orders.form.field.quantity')} required />
        <AppText size="sm" weight="semibold">
          {t('orders.form.field.itemAmount')} {money(quantityDraftAmount(item) * numberOrZero(price))}
        </AppText>
      </InlineRow>
      <QuantityStepper
        label={t('orders.form.field.quantity')}
        value={item.quantityDraft}
        onChangeText={(quantityDraft) => changeItems((items) => updateItem(items, key, { quantityDraft }))}
        onDecrease={() => changeItems((items) => decrementItem(items, key))}
        onIncrease={() => changeItems((items) => incrementItem(items, key))}
        onRemove={() => changeItems((items) => removeItem(items, key))}
      />
      <TextField
        label={t('orders.form.field.itemRemark')}
        optional
        placeholder={t('orders.form.placeholder.itemRemark')}
        value={item.remarkDraft}
        onChangeText={(remarkDraft) => changeItems((items) => updateItem(items, key, { remarkDraft }))}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    ...skippedOffScreen,
    gap: Spacing.three,
    padding: Spacing.three,
    borderWidth: 1,
    borderColor: Colors.light.backgroundSelected,
    borderRadius: Radius.md,
  },
  selected: { borderColor: Colors.light.accent, backgroundColor: Colors.light.backgroundMuted },
  summary: { flexDirection: 'row', alignItems: 'center', gap: Spacing.three },
  texts: { flex: 1, gap: Spacing.half },
  facts: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: Spacing.two },
  panel: {
    gap: Spacing.three,
    paddingTop: Spacing.three,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Colors.light.border,
  },
});

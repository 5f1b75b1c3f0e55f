import { memo } from 'react';
import { display, exactQuantity, money } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { CardHead } from '@/ui/CardHead';
import { FactPairs } from '@/ui/FactPairs';
import { QuantityField, RemoveLineButton } from '@/ui/QuantityStepper';
import { SurfaceCard } from '@/ui/SurfaceCard';
import { TextField } from '@/ui/TextField';
import {
  arrivedNameOf,
  exceedsOrder,
  inboundLine,
  lineAmount,
  type InboundLine,
  type TypedLine,
} from './purchaseInbound';
import { ShelfLifeFields } from './ShelfLifeFields';

type Props = Pick<InboundLine, 'line' | 'typed'> & {
  lineKey: number;
  /** Has to stay the same function, so that typing in one card doesn't render the others. */
  onUpdate: (lineKey: number, next: TypedLine) => void;
};

/** How much of a purchased product has arrived, and in which batch. */
export const InboundItemCard = memo(function InboundItemCard({ lineKey, line, typed, onUpdate }: Props) {
  const { t } = useI18n();
  const item = inboundLine(lineKey, line, typed);
  const { receivable, arrived } = item;
  const update = (next: TypedLine) => onUpdate(lineKey, next);
  const field = (name: 'batchNo' | 'productionDate' | 'expiryDate') => ({
    value: typed[name] ?? '',
    onChangeText: (text: string) => update({ [name]: text }),
  });
  const sku = [
    display(line.skuCode ?? line.code),
    display(line.skuName, t('details.order.item.defaultSku')),
    display(line.unitName),
  ];
  return (
    <SurfaceCard>
      <CardHead
        title={arrivedNameOf(item)}
        lines={[sku.join(' · ')]}
        end={<RemoveLineButton onPress={() => update({ removed: true })} />}
      />
      <FactPairs
        facts={[
          [t('details.purchaseInbound.field.purchasedQuantity'), exactQuantity(line.actualQuantity)],
          [t('details.purchaseInbound.field.receivedQuantity'), exactQuantity(line.receivedQuantity)],
          [t('details.purchaseInbound.field.receivableQuantity'), exactQuantity(receivable)],
          [t('details.purchaseInbound.field.unitCost'), money(line.unitPrice)],
          [t('details.purchaseInbound.field.lineAmount'), money(lineAmount(item))],
        ]}
      />
      <QuantityField
        label={t('details.purchaseInbound.field.inboundQuantity')}
        value={arrived.text}
        exact={arrived.value}
        onChangeText={(text) => update({ quantity: text })}
        least={0}
        most={receivable}
        error={exceedsOrder(item) ? t('details.purchaseInbound.validation.quantityExceeded') : undefined}
      />
      <TextField
        {...field('batchNo')}
        label={t('details.stock.field.batch')}
        optional
        placeholder={t('details.purchaseInbound.placeholder.batch')}
      />
      <ShelfLifeFields production={field('productionDate')} expiry={field('expiryDate')} />
    </SurfaceCard>
  );
});

import ShoppingBag from 'lucide/dist/esm/icons/shopping-bag.mjs';
import { StyleSheet, View } from 'react-native';
import type { OrderItemRecord } from '@/frame/api/orders/orders';
import { display, joinedTexts, money, quantity } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { AppText } from '@/ui/AppText';
import { CardHead } from '@/ui/CardHead';
import { DetailPanel } from '@/ui/DetailPanel';
import { EmptyState } from '@/ui/EmptyState';
import { InsetPanel } from '@/ui/InsetPanel';
import { LabelledValue } from '@/ui/LabelledValue';
import { Pill } from '@/ui/Pill';
import { ProductPicture } from '@/ui/ProductPicture';
import { Colors, Spacing, widthForText } from '@/ui/theme';
import { availableReturnQuantity, pictureOf } from './orderRecord';

export function OrderItemsPanel({ items }: { items: OrderItemRecord[] }) {
  const { t } = useI18n();
  return (
    <DetailPanel Icon={ShoppingBag} title={t('details.order.section.items')}>
      {items.length === 0 ? <EmptyState description={t('details.order.empty.items')} /> : null}
      {items.map((item, index) => (
        // Lines may come without an id, and they never change their order.
        <OrderItemCard key={index} item={item} />
      ))}
    </DetailPanel>
  );
}

function OrderItemCard({ item }: { item: OrderItemRecord }) {
  const { t } = useI18n();
  const { skuName, skuCode, spec, attributes, attributeText, unitName } = item;
  const specification = joinedTexts('  |  ', skuName, skuCode, spec, attributes, attributeText, unitName);
  const returnable = availableReturnQuantity(item);
  return (
    <InsetPanel outlined style={styles.card}>
      <CardHead
        start={<ProductPicture uri={pictureOf(item)} size={74} Icon={ShoppingBag} />}
        title={display(item.productName ?? skuName)}
        lines={[specification || t('details.order.item.noSpecification')]}
        end={<Pill tone="accent" label={`×${quantity(item.quantity)}`} />}
      />
      <View style={styles.metrics}>
        <LabelledValue style={styles.metric} label={t('details.field.price')} value={money(item.unitPrice)} />
        <LabelledValue
          style={styles.metric}
          label={t('details.order.field.subtotal')}
          value={money(item.amount ?? item.totalAmount)}
        />
        <View style={[styles.returnMetric, { flexBasis: widthForText(112) }]}>
          <AppText size="xs" color="secondary">
            {t('details.order.item.shipped')}: {quantity(item.shippedQuantity)}
          </AppText>
          <AppText size="sm" weight="bold" color={returnable > 0 ? 'success' : 'secondary'}>
            {t('details.order.item.returnable')}: {quantity(returnable)}
          </AppText>
        </View>
      </View>
    </InsetPanel>
  );
}

const styles = StyleSheet.create({
  card: { gap: Spacing.three },
  metrics: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: Spacing.two,
    paddingTop: Spacing.three,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Colors.light.border,
  },
  // As wide as its amount, which must not break.
  metric: {
    minWidth: '24%',
    paddingRight: Spacing.one,
    borderRightWidth: StyleSheet.hairlineWidth,
    borderRightColor: Colors.light.border,
  },
  // On a line of its own where the amounts leave it less.
  returnMetric: { flexGrow: 1 },
});

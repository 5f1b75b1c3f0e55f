import DollarSign from 'lucide/dist/esm/icons/dollar-sign.mjs';
import { StyleSheet, View } from 'react-native';
import type { OrderPricingRow } from '@/frame/api/orders/orderedProducts';
import { display, money, quantity } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { AppText } from '@/ui/AppText';
import { InlineRow } from '@/ui/InlineRow';
import { ProductHeader } from '@/ui/ProductHeader';
import { Colors, Radius, Spacing } from '@/ui/theme';
import { codeLineOf, productDetailOf } from './orderedProduct';
import { IconTile, OrderStatusChip } from './OrderStatusChip';
import { PageFigure, PageFigures } from './PageFigures';
import { orderGroupText, orderPriceText, pricingTotals, shopGroupText } from './pricingReview';
import { QueueCard } from './QueueCard';
import { SummaryData, SummaryDatum } from './SummaryDatum';

const amber = '#F59E0B';

export function OrderPricingSummaryBanner({ rows }: { rows: OrderPricingRow[] }) {
  const { t } = useI18n();
  const totals = pricingTotals(rows);
  return (
    <PageFigures>
      <PageFigure label={t('orders.label.pageSkus')} value={totals.skus} />
      <PageFigure label={t('orders.label.involvedOrders')} value={totals.orders} />
      <PageFigure label={t('orders.label.totalOrderQty')} value={totals.quantity} />
      <PageFigure
        label={t('orders.label.mixedPrices')}
        value={totals.mixedPrices}
        color={totals.mixedPrices > 0 ? 'warning' : 'success'}
      />
    </PageFigures>
  );
}

/** At which prices a product was ordered, beside those that it is sold and bought at. */
export function OrderPricingCard({ record }: { record: OrderPricingRow }) {
  const { t } = useI18n();
  const isMixed = Boolean(record.hasMixedOrderPrice);

  return (
    <QueueCard detail={productDetailOf(record)} detailLabel={t('orders.action.productDetail')}>
      <ProductHeader
        picture={<IconTile Icon={DollarSign} fill={isMixed ? amber : Colors.light.accent} />}
        name={display(record.productName)}
        lines={[codeLineOf(record)]}
        chip={
          Number(record.isTimePrice) === 1 ? (
            <OrderStatusChip label={t('orders.label.timePrice')} status="pending" />
          ) : (
            <OrderStatusChip label={t('orders.label.fixedPrice')} status="confirmed" />
          )
        }
      />
      <SummaryData>
        <SummaryDatum label={t('orders.label.orderQty')} value={quantity(record.orderQuantity)} />
        <SummaryDatum label={t('orders.label.orders')} value={quantity(record.orderCount)} />
        <SummaryDatum label={t('orders.label.purchasePrice')} value={money(record.lastPurchasePrice)} />
        <SummaryDatum label={t('orders.label.shopPrice')} value={money(record.shopSalePrice ?? record.salePrice)} />
        <SummaryDatum
          label={t('orders.label.orderPrice')}
          value={orderPriceText(record)}
          tone={isMixed ? 'warning' : 'primary'}
        />
        <SummaryDatum label={t('orders.label.averagePrice')} value={money(record.avgOrderUnitPrice)} />
      </SummaryData>
      <View style={styles.review}>
        <InlineRow>
          <AppText size="sm" weight="bold" style={styles.heading}>
            {t('orders.label.pricingReview')}
          </AppText>
          <OrderStatusChip label={t('orders.label.readOnly')} status="confirmed" />
        </InlineRow>
        <AppText size="xs" color="secondary" numberOfLines={2}>
          {t('orders.filter.chip', { label: t('orders.label.shopGroupPrice'), value: shopGroupText(record, t) })}
        </AppText>
        <AppText size="xs" color="secondary" numberOfLines={2}>
          {t('orders.filter.chip', { label: t('orders.label.orderGroupPrice'), value: orderGroupText(record, t) })}
        </AppText>
      </View>
    </QueueCard>
  );
}

const styles = StyleSheet.create({
  review: {
    gap: Spacing.two,
    padding: Spacing.three,
    borderRadius: Radius.md,
    backgroundColor: Colors.light.background,
  },
  heading: { flexShrink: 1 },
});

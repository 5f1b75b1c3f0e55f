import DollarSign from 'lucide/dist/esm/icons/dollar-sign.mjs';
import { StyleSheet } from 'react-native';
import type { OrderPricingRow } from '@/frame/api/orders/orderedProducts';
import { isYes } from '@/frame/codes';
import { display, money, quantity } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { AppText } from '@/ui/AppText';
import { CardHead } from '@/ui/CardHead';
import { IconTile } from '@/ui/IconTile';
import { InlineRow } from '@/ui/InlineRow';
import { InsetPanel } from '@/ui/InsetPanel';
import { Metric, Metrics } from '@/ui/Metric';
import { Pill } from '@/ui/Pill';
import { RecordCard } from '@/ui/RecordCard';
import { SurfaceCard } from '@/ui/SurfaceCard';
import { Colors, white } from '@/ui/theme';
import { codeLineOf, productDetailOf } from './orderedProduct';
import { orderGroupText, orderPriceText, pricingTotals, shopGroupText } from './pricingReview';

const amber = '#F59E0B';

export function OrderPricingSummaryBanner({ rows }: { rows: OrderPricingRow[] }) {
  const { t } = useI18n();
  const totals = pricingTotals(rows);
  return (
    <SurfaceCard>
      <Metrics>
        <Metric large label={t('orders.label.pageSkus')} value={quantity(totals.skus)} />
        <Metric large label={t('orders.label.involvedOrders')} value={quantity(totals.orders)} />
        <Metric large label={t('orders.label.totalOrderQty')} value={quantity(totals.quantity)} />
        <Metric
          large
          label={t('orders.label.mixedPrices')}
          value={quantity(totals.mixedPrices)}
          color={totals.mixedPrices > 0 ? 'warning' : 'success'}
        />
      </Metrics>
    </SurfaceCard>
  );
}

/** At which prices a product was ordered, beside those that it is sold and bought at. */
export function OrderPricingCard({ record }: { record: OrderPricingRow }) {
  const { t } = useI18n();
  const isMixed = Boolean(record.hasMixedOrderPrice);

  return (
    <RecordCard detail={productDetailOf(record)} detailLabel={t('orders.action.productDetail')}>
      <CardHead
        start={<IconTile small Icon={DollarSign} color={white} fill={isMixed ? amber : Colors.light.accent} />}
        title={display(record.productName)}
        lines={[codeLineOf(record)]}
        end={
          isYes(record.isTimePrice) ? (
            <Pill tone="warning" label={t('orders.label.timePrice')} />
          ) : (
            <Pill tone="accent" label={t('orders.label.fixedPrice')} />
          )
        }
      />
      <Metrics>
        <Metric label={t('orders.label.orderQty')} value={quantity(record.orderQuantity)} />
        <Metric label={t('orders.label.orders')} value={quantity(record.orderCount)} />
        <Metric label={t('orders.label.purchasePrice')} value={money(record.lastPurchasePrice)} />
        <Metric label={t('orders.label.shopPrice')} value={money(record.shopSalePrice ?? record.salePrice)} />
        <Metric
          label={t('orders.label.orderPrice')}
          value={orderPriceText(record)}
          color={isMixed ? 'warning' : undefined}
        />
        <Metric label={t('orders.label.averagePrice')} value={money(record.avgOrderUnitPrice)} />
      </Metrics>
      <InsetPanel>
        <InlineRow>
          <AppText size="sm" weight="bold" style={styles.heading}>
            {t('orders.label.pricingReview')}
          </AppText>
          <Pill tone="accent" label={t('orders.label.readOnly')} />
        </InlineRow>
        <AppText size="xs" color="secondary" numberOfLines={2}>
          {t('orders.filter.chip', { label: t('orders.label.shopGroupPrice'), value: shopGroupText(record, t) })}
        </AppText>
        <AppText size="xs" color="secondary" numberOfLines={2}>
          {t('orders.filter.chip', { label: t('orders.label.orderGroupPrice'), value: orderGroupText(record, t) })}
        </AppText>
      </InsetPanel>
    </RecordCard>
  );
}

const styles = StyleSheet.create({
  heading: { flexShrink: 1 },
});

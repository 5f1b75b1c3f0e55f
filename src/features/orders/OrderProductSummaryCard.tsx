import { StyleSheet, View } from 'react-native';
import type { OrderProductSummaryRow } from '@/frame/api/orders/orderedProducts';
import { display, money, quantity } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { AppText } from '@/ui/AppText';
import { InlineRow } from '@/ui/InlineRow';
import { ProductHeader } from '@/ui/ProductHeader';
import { ProductPicture } from '@/ui/ProductPicture';
import { codeLineOf, productDetailOf } from './orderedProduct';
import { OrderStatusChip } from './OrderStatusChip';
import { PageFigure, PageFigures } from './PageFigures';
import { summaryFigures, summaryTotals } from './productSummary';
import { QueueCard } from './QueueCard';
import { SummaryData, SummaryDatum } from './SummaryDatum';

export function OrderProductSummaryTotals({ rows }: { rows: OrderProductSummaryRow[] }) {
  const { t } = useI18n();
  const { summary, shipped, pending, shortages } = summaryTotals(rows);
  return (
    <PageFigures>
      <PageFigure label={t('orders.label.pageSummaryQty')} value={summary} />
      <PageFigure label={t('orders.label.pageShippedQty')} value={shipped} />
      <PageFigure
        label={t('orders.label.pendingShipQty')}
        value={pending}
        color={pending > 0 ? 'warning' : 'primary'}
      />
      <PageFigure
        label={t('orders.label.shortageSkus')}
        value={shortages}
        color={shortages > 0 ? 'danger' : 'success'}
      />
    </PageFigures>
  );
}

/** How much of a product the orders want, and how much of it is there. */
export function OrderProductSummaryCard({ record }: { record: OrderProductSummaryRow }) {
  const { t } = useI18n();
  const { summary, stock, shipped, pending, isShort } = summaryFigures(record);
  const category = record.categoryName || t('orders.label.uncategorized');
  const unit = record.unitName || t('orders.label.noUnit');

  return (
    <QueueCard detail={productDetailOf(record)} detailLabel={t('orders.action.productDetail')}>
      <ProductHeader
        picture={<ProductPicture uri={record.productImage} size={64} />}
        name={display(record.productName ?? record.skuName ?? t('orders.label.product'))}
        lines={[codeLineOf(record), `${category} · ${unit}`]}
        chip={
          isShort ? (
            <OrderStatusChip label={t('orders.label.shortage')} status="pending" />
          ) : (
            <OrderStatusChip label={t('orders.label.inStock')} status="completed" />
          )
        }
      />
      <SummaryData>
        <SummaryDatum label={t('orders.label.orders')} value={quantity(record.orderCount)} />
        <SummaryDatum label={t('orders.label.orderQty')} value={quantity(record.orderQuantity)} />
        <SummaryDatum label={t('orders.label.summaryQty')} value={quantity(summary)} />
        <SummaryDatum
          label={t('orders.label.stockQty')}
          value={quantity(stock)}
          tone={isShort ? 'danger' : 'primary'}
        />
        <SummaryDatum label={t('orders.label.shippedQty')} value={quantity(shipped)} />
        <SummaryDatum
          label={t('orders.label.pendingQty')}
          value={quantity(pending)}
          tone={pending > 0 ? 'warning' : 'primary'}
        />
      </SummaryData>
      <InlineRow>
        <View style={styles.people}>
          <AppText size="xs" color="secondary">
            {t('orders.filter.chip', {
              label: t('orders.label.defaultSupplier'),
              value: display(record.supplierName),
            })}
          </AppText>
          <AppText size="xs" color="secondary">
            {t('orders.filter.chip', { label: t('orders.label.defaultBuyer'), value: display(record.buyerName) })}
          </AppText>
        </View>
        <AppText size="sm" weight="bold" color="accent" style={styles.amount}>
          {money(record.orderAmount)}
        </AppText>
      </InlineRow>
    </QueueCard>
  );
}

const styles = StyleSheet.create({
  people: { flex: 1 },
  amount: { fontVariant: ['tabular-nums'] },
});

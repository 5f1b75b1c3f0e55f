/*
 * Shows what orders ask of each product against what is in stock, as one card of totals and one
 * card per product. Both components hand their raw rows to the helpers in productSummary and only
 * format and colour the figures that come back. A change to how a shortage or a pending quantity
 * is worked out therefore belongs there, not here. Neither component keeps state or loads
 * anything; what they show follows from the props.
 */
import { StyleSheet, View } from 'react-native';
import type { OrderProductSummaryRow } from '@/frame/api/orders/orderedProducts';
import { display, money, quantity } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { AppText } from '@/ui/AppText';
import { CardHead } from '@/ui/CardHead';
import { InlineRow } from '@/ui/InlineRow';
import { Metric, Metrics } from '@/ui/Metric';
import { Pill } from '@/ui/Pill';
import { ProductPicture } from '@/ui/ProductPicture';
import { RecordCard } from '@/ui/RecordCard';
import { SurfaceCard } from '@/ui/SurfaceCard';
import { codeLineOf, productDetailOf } from './orderedProduct';
import { summaryFigures, summaryTotals } from './productSummary';

/**
 * The sums cover just the rows passed in, so a caller that holds one page of a longer list gets
 * the totals of that page.
 */
export function OrderProductSummaryTotals({ rows }: { rows: OrderProductSummaryRow[] }) {
  const { t } = useI18n();
  // Pending and shortages are both coloured from zero upwards, but not alike: 0 pending keeps the
  // default colour, while 0 shortages turns green as good news.
  const { summary, shipped, pending, shortages } = summaryTotals(rows);
  return (
    <SurfaceCard>
      <Metrics>
        <Metric large label={t('orders.label.pageSummaryQty')} value={quantity(summary)} />
        <Metric large label={t('orders.label.pageShippedQty')} value={quantity(shipped)} />
        <Metric
          large
          label={t('orders.label.pendingShipQty')}
          value={quantity(pending)}
          color={pending > 0 ? 'warning' : undefined}
        />
        <Metric
          large
          label={t('orders.label.shortageSkus')}
          value={quantity(shortages)}
          color={shortages > 0 ? 'danger' : 'success'}
        />
      </Metrics>
    </SurfaceCard>
  );
}

/** How much of a product the orders want, and how much of it is there. */
export function OrderProductSummaryCard({ record }: { record: OrderProductSummaryRow }) {
  const { t } = useI18n();
  // One flag, isShort, picks both the pill in the head and the red of the stock figure, so the two
  // can't contradict each other.
  const { summary, stock, shipped, pending, isShort } = summaryFigures(record);
  // Category and unit share one line of the head, so each brings its own words for a missing name;
  // otherwise the reader couldn't tell which of the two is absent.
  const category = display(record.categoryName, t('orders.label.uncategorized'));
  const unit = display(record.unitName, t('orders.label.noUnit'));

  // The title takes productName, then skuName, then a general word. The ?? steps on only from null
  // or undefined: an empty productName goes to display as it is, without trying skuName.
  return (
    <RecordCard detail={productDetailOf(record)} detailLabel={t('orders.action.productDetail')}>
      <CardHead
        start={<ProductPicture uri={record.productImage} size={64} />}
        title={display(record.productName ?? record.skuName ?? t('orders.label.product'))}
        lines={[codeLineOf(record), `${category} · ${unit}`]}
        end={
          isShort ? (
            <Pill tone="warning" label={t('orders.label.shortage')} />
          ) : (
            <Pill tone="success" label={t('orders.label.inStock')} />
          )
        }
      />
      <Metrics>
        <Metric label={t('orders.label.orders')} value={quantity(record.orderCount)} />
        <Metric label={t('orders.label.orderQty')} value={quantity(record.orderQuantity)} />
        <Metric label={t('orders.label.summaryQty')} value={quantity(summary)} />
        <Metric label={t('orders.label.stockQty')} value={quantity(stock)} color={isShort ? 'danger' : undefined} />
        <Metric label={t('orders.label.shippedQty')} value={quantity(shipped)} />
        <Metric
          label={t('orders.label.pendingQty')}
          value={quantity(pending)}
          color={pending > 0 ? 'warning' : undefined}
        />
      </Metrics>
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
    </RecordCard>
  );
}

/**
 * Equal digit widths keep amounts comparable from card to card; flex gives the names whatever
 * width the amount leaves.
 */
const styles = StyleSheet.create({
  people: { flex: 1 },
  amount: { fontVariant: ['tabular-nums'] },
});

/*
 * Draws picking work as cards, for whole tasks and for summaries by customer, by product and by
 * order line. A task is handed to StockCard, while the three summary cards share
 * PickingSummaryCard: they choose the title, the line below it, the link and the middle part, and
 * the shared card puts the status above and the quantities below. Percentages and remaining
 * amounts come from pickingFigures, so they are worked out by the same rules as elsewhere in
 * picking.
 */
import type { Href } from 'expo-router';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PickedQuantities, PickingSummaryRecord, PickingTaskRecord } from '@/frame/api/warehouse/pickingTasks';
import { labelOf } from '@/frame/codes';
import { firstPresent } from '@/frame/firstPresent';
import { positiveId } from '@/frame/positiveId';
import { display, quantity } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { AppText } from '@/ui/AppText';
import { CardHead } from '@/ui/CardHead';
import { FactPairs } from '@/ui/FactPairs';
import { InlineRow } from '@/ui/InlineRow';
import { LabelledValue } from '@/ui/LabelledValue';
import { Metric, Metrics } from '@/ui/Metric';
import { RecordCard } from '@/ui/RecordCard';
import { ShareBar } from '@/ui/ShareBar';
import { StatusBadge } from '@/ui/StatusBadge';
import { Spacing, widthForText } from '@/ui/theme';
import { StockCard } from '../StockCard';
import { completionOf, remainingOf } from './pickingFigures';

/**
 * Message keys for the status codes of summaries, used when the record brings no text of its own.
 * The const assertion keeps the values as literal keys instead of plain strings, which the
 * translator's types can check.
 */
const statusTexts = {
  completed: 'operations.picking.status.completed',
  unfinished: 'operations.picking.status.unfinished',
  shortage: 'operations.picking.status.shortage',
  pending: 'operations.picking.status.pending',
} as const;

export function PickingTaskCard({ record }: { record: PickingTaskRecord }) {
  const { t } = useI18n();
  // The whole record goes in here, since the link leads to the task itself. The summary cards pass
  // a single field instead, because their links lead to a customer, a product or a task that the
  // row merely refers to.
  const id = positiveId(record);
  return (
    <StockCard
      record={record}
      title={display(record.pickingNo)}
      detail={id ? { pathname: '/(app)/picking/[id]', params: { id } } : undefined}
      detailLabel={t('operations.warehouse.action.viewPicking')}
    />
  );
}

/**
 * What differs between the summary cards. The title and line arrive as finished texts, so
 * fallbacks for missing names are the caller's matter.
 */
type SummaryProps = {
  record: PickingSummaryRecord;
  title: string;
  line: string;
  /**
   * Required, though it may be undefined: a caller has to decide about the link and can't forget
   * it unnoticed.
   */
  detail: Href | undefined;
  detailLabel: string;
  /**
   * Stands between the heading and the quantities.
   */
  children: ReactNode;
};

function PickingSummaryCard({ record, title, line, detail, detailLabel, children }: SummaryProps) {
  const { t } = useI18n();
  // The record's own text goes before the translated label. Only null or undefined lets the label
  // in, so an empty text still wins and is left to display. The badge gets the raw status code
  // besides, independent of which text was chosen.
  const status = display(record.statusText ?? labelOf(statusTexts, record.status, t));
  return (
    <RecordCard detail={detail} detailLabel={detailLabel}>
      <CardHead title={title} lines={[line]} end={<StatusBadge status={record.status} label={status} />} />
      {children}
      <PickedFigures record={record} />
    </RecordCard>
  );
}

/** What one customer gets. */
export function PickedCustomerCard({ record }: { record: PickingSummaryRecord }) {
  const { t } = useI18n();
  const id = positiveId(record.customerId);
  // The second half of the line is the route, or the receiving time when there is no route. The
  // mode parameter goes along with the id because the customer page is addressed with both.
  return (
    <PickingSummaryCard
      record={record}
      title={display(record.customerName)}
      line={`${display(record.customerCode)} · ${display(firstPresent(record, 'routeName', 'receiveTime'))}`}
      detail={id ? { pathname: '/(app)/business/customer/[id]', params: { id, mode: 'customer' } } : undefined}
      detailLabel={t('operations.picking.action.viewCustomer')}
    >
      <Completion rate={record.completedRate} />
      <Metrics>
        <Metric label={t('operations.picking.metric.baskets')} value={quantity(record.basketCount)} />
        <Metric label={t('operations.picking.metric.products')} value={quantity(record.productCount)} />
        <Metric label={t('operations.picking.metric.unfinished')} value={quantity(record.unfinishedItemCount)} />
      </Metrics>
    </PickingSummaryCard>
  );
}

/** What all customers together get of one product. */
export function PickedProductCard({ record }: { record: PickingSummaryRecord }) {
  const { t } = useI18n();
  const id = positiveId(record.productId);
  // With an empty fallback a missing list of names gives an empty string, and the paragraph below
  // is dropped. The usual placeholder would leave a label with nothing useful behind it.
  const customers = display(record.customerNames, '');
  // The line shows the SKU's code, or its barcode when there is no code, while the link uses the
  // product's id. Several SKUs of one product therefore lead to the same page. The customer names
  // are cut after two lines, so a product that many customers ordered doesn't stretch the card.
  return (
    <PickingSummaryCard
      record={record}
      title={display(record.productName)}
      line={`${display(record.skuName)} · ${display(firstPresent(record, 'skuCode', 'barcode'))}`}
      detail={id ? { pathname: '/(app)/business/product-detail/[id]', params: { id } } : undefined}
      detailLabel={t('operations.picking.action.viewProduct')}
    >
      <Completion rate={record.completedRate} />
      <Metrics>
        <Metric label={t('operations.picking.metric.customers')} value={quantity(record.customerCount)} />
        <Metric label={t('operations.picking.metric.orders')} value={quantity(record.orderCount)} />
        <Metric label={t('operations.picking.metric.unfinished')} value={quantity(record.unfinishedItemCount)} />
      </Metrics>
      {customers ? (
        <AppText size="xs" color="secondary" numberOfLines={2}>
          {t('operations.picking.field.involvedCustomers')}: {customers}
        </AppText>
      ) : null}
    </PickingSummaryCard>
  );
}

/** One line of one order that isn't picked yet, or can't be. */
export function PickedLineCard({ record }: { record: PickingSummaryRecord }) {
  const { t } = useI18n();
  // The link goes to the task that holds this line, since a single line is worked on within its
  // task.
  const id = positiveId(record.taskId);
  // No completion bar here: the card is about one order line, and the four quantities below
  // already tell how far it is. The order and customer take its place, to tell apart lines of the
  // same product.
  return (
    <PickingSummaryCard
      record={record}
      title={display(record.productName)}
      line={`${display(record.skuName)} · ${display(record.skuCode)}`}
      detail={id ? { pathname: '/(app)/picking/[id]', params: { id } } : undefined}
      detailLabel={t('operations.picking.action.viewPickingTask')}
    >
      <FactPairs
        facts={[
          [t('operations.picking.field.order'), display(record.orderNo)],
          [t('operations.picking.field.customer'), display(record.customerName)],
        ]}
      />
    </PickingSummaryCard>
  );
}

function Completion({ rate }: { rate: unknown }) {
  const { t } = useI18n();
  // Limited to 0 to 100 before both uses, so the text and the bar can't disagree about an odd
  // rate. A rate of 66.6 reads 67% while the bar gets the exact 66.6; a rate of 130 gives 100 for
  // both.
  const percent = completionOf(rate);
  return (
    <View style={styles.completion}>
      <InlineRow>
        <AppText size="xs" color="secondary">
          {t('operations.picking.metric.completion')}
        </AppText>
        <AppText size="xs" weight="bold" color="accent">
          {Math.round(percent)}%
        </AppText>
      </InlineRow>
      <ShareBar percent={percent} />
    </View>
  );
}

function PickedFigures({ record }: { record: PickedQuantities }) {
  const { t } = useI18n();
  // The remaining amount is the one figure that may be calculated: with 10 planned, 4 picked and
  // no figure from the server it is 6. A remaining amount of 0 from the server is kept, as it is
  // not missing.
  const figures = [
    [t('operations.picking.metric.planned'), record.plannedQuantity],
    [t('operations.picking.metric.picked'), record.pickedQuantity],
    [t('operations.picking.metric.remaining'), remainingOf(record)],
    [t('operations.picking.metric.shortage'), record.shortageQuantity],
  ] as const;
  // The label doubles as the React key, so the four labels must differ from one another in each
  // language. The minimum width is worked out during rendering, not in the style sheet, as it
  // depends on the text size.
  return (
    <View style={styles.figures}>
      {figures.map(([label, value]) => (
        <LabelledValue
          key={label}
          label={label}
          value={quantity(value)}
          style={[styles.figure, { minWidth: widthForText(60) }]}
        />
      ))}
    </View>
  );
}

/**
 * A basis of 20% lets four figures take 80% of the row, which leaves space for the gaps; growing
 * then fills the rest. Where the minimum width asks for more, the figures wrap onto another row.
 */
const styles = StyleSheet.create({
  completion: { gap: Spacing.one },
  figures: { flexDirection: 'row', flexWrap: 'wrap', gap: Spacing.two },
  figure: { flexGrow: 1, flexBasis: '20%' },
});

/*
 * Draws price rules, entries of the quote history and quote summaries as cards of one build. Each
 * exported card picks the fields and texts of its own kind of record, then leaves the frame to
 * PriceCard, which sets out title, line, badge and body. The cards hold no state and change
 * nothing; what they show follows from the record and the current language.
 */
import type { ReactNode } from 'react';
import type { PriceRuleRecord, QuoteHistoryRecord, QuoteSummaryRecord } from '@/frame/api/products/prices';
import { isYes, labelOf, usageTexts } from '@/frame/codes';
import { firstPresent } from '@/frame/firstPresent';
import { display, formatDateTime, money } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { CardHead } from '@/ui/CardHead';
import { FactPairs } from '@/ui/FactPairs';
import { Metric, Metrics } from '@/ui/Metric';
import { StatusBadge } from '@/ui/StatusBadge';
import { SurfaceCard } from '@/ui/SurfaceCard';
import { optionalPrice, priceCellSummary, priceTargets, quoteActions, quoteSources } from './priceTexts';

/**
 * Title and line are unknown because callers may pass raw record fields or finished texts alike;
 * PriceCard puts both through display.
 */
type CardProps = { title: unknown; line: [unknown, unknown]; badge: ReactNode; children: ReactNode };

function PriceCard({ title, line, badge, children }: CardProps) {
  // The two parts are formatted first and joined afterwards, so a quote number Q1 and an SKU code
  // A7 read "Q1 · A7".
  return (
    <SurfaceCard>
      <CardHead title={display(title)} lines={[line.map((part) => display(part)).join(' · ')]} end={badge} />
      {children}
    </SurfaceCard>
  );
}

export function PriceRuleCard({ record }: { record: PriceRuleRecord }) {
  const { t } = useI18n();
  // The flag chooses the label alone. The badge still gets the raw status beside it, so both come
  // from the same field.
  const isActive = isYes(record.status);
  // The name of the target is preferred to its code. A rule that has neither is shown as one for
  // all customers.
  const target = display(firstPresent(record, 'targetName', 'targetCode'), t('operations.product.field.allCustomers'));
  return (
    <PriceCard
      title={record.skuName}
      line={[labelOf(priceTargets, record.targetType, t), target]}
      badge={<StatusBadge status={record.status} label={t(usageTexts[isActive ? 'active' : 'inactive'])} />}
    >
      <Metrics>
        <Metric large label={t('operations.product.field.price')} value={money(record.price)} />
        <Metric large label={t('operations.product.field.priority')} value={display(record.priority, '0')} />
      </Metrics>
      <FactPairs
        facts={[
          [t('operations.product.field.start'), display(record.startAt, t('operations.product.field.immediately'))],
          [t('operations.product.field.end'), display(record.endAt, t('operations.product.field.noExpiry'))],
        ]}
      />
    </PriceCard>
  );
}

export function QuoteHistoryCard({ record }: { record: QuoteHistoryRecord }) {
  const { t } = useI18n();
  // The action serves twice: raw as the status of the badge, and through quoteActions as its text.
  // The category name is preferred to the unit name, and one of them is shown, not both.
  return (
    <PriceCard
      title={record.productName}
      line={[record.quoteNo, record.skuCode]}
      badge={<StatusBadge status={record.action} label={labelOf(quoteActions, record.action, t)} />}
    >
      <FactPairs
        facts={[
          [t('operations.product.field.quoteObject'), display(record.quoteObjectName)],
          ['', labelOf(quoteSources, record.source, t)],
        ]}
      />
      <Metrics>
        <Metric large label={t('operations.product.field.previousPrice')} value={optionalPrice(record.previousPrice)} />
        <Metric large label={t('operations.product.field.currentPrice')} value={money(record.price)} />
      </Metrics>
      <FactPairs
        facts={[
          ['', display(firstPresent(record, 'categoryName', 'unitName'))],
          ['', formatDateTime(record.createdAt)],
        ]}
      />
    </PriceCard>
  );
}

export function QuoteSummaryCard({ record }: { record: QuoteSummaryRecord }) {
  const { t } = useI18n();
  // The status is read here as on or off the shelf, while PriceRuleCard reads its field of the
  // same name as active or inactive. The two sets of texts must not be mixed.
  const isOnShelf = isYes(record.status);
  // Customer, customer group and discount prices are each condensed to one text by
  // priceCellSummary, so the card keeps to four facts however many prices a record holds.
  return (
    <PriceCard
      title={record.productName}
      line={[record.skuName, record.skuCode]}
      badge={
        <StatusBadge
          status={record.status}
          label={t(isOnShelf ? 'operations.product.status.onShelf' : 'operations.product.status.offShelf')}
        />
      }
    >
      <Metrics>
        <Metric large label={t('operations.product.field.defaultPrice')} value={money(record.salePrice)} />
        <Metric large label={t('operations.product.field.shopPrice')} value={optionalPrice(record.shopPrice)} />
      </Metrics>
      <FactPairs
        facts={[
          [t('operations.product.field.customerPrice'), priceCellSummary(record.customerPrices, t)],
          [t('operations.product.field.customerGroupPrice'), priceCellSummary(record.customerGroupPrices, t)],
          [t('operations.product.field.discountPrice'), priceCellSummary(record.groupDiscountPrices, t)],
          ['', display(firstPresent(record, 'categoryName', 'unitName'))],
        ]}
      />
    </PriceCard>
  );
}

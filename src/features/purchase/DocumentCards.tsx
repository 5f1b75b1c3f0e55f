/*
 * Renders the list cards for purchasing records: waiting documents, returns and per-product
 * history. Each card derives an id from its record, builds a link only if there is one, and stacks
 * a heading, facts and a closing amount line. The cards keep no state and fetch nothing; values
 * pass through the formatters on their way to the screen. AmountLine and SmallText give the cards
 * a common last row and are exported for other screens to use.
 */
import type { ReactNode } from 'react';
import type { PurchaseHistoryRecord } from '@/frame/api/purchase/history';
import type { PurchaseOrderRecord } from '@/frame/api/purchase/orders';
import type { PriceAuditRecord } from '@/frame/api/purchase/priceAudits';
import type { PurchaseReturnRecord } from '@/frame/api/purchase/returns';
import type { PurchaseTaskRecord } from '@/frame/api/purchase/tasks';
import { labelOf } from '@/frame/codes';
import { firstPresent } from '@/frame/firstPresent';
import { positiveId } from '@/frame/positiveId';
import { display, formatDateTime, money, quantity } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import type { MessageKey } from '@/i18n/messages';
import { AppText } from '@/ui/AppText';
import { CardHead } from '@/ui/CardHead';
import { FactPairs } from '@/ui/FactPairs';
import { InlineRow } from '@/ui/InlineRow';
import { Metric, Metrics } from '@/ui/Metric';
import { RecordCard } from '@/ui/RecordCard';
import { StatusBadge } from '@/ui/StatusBadge';
import { knownPrice } from './knownPrice';

/**
 * Title, code and amount come from the caller because the three record types are not read alike
 * for them. The rest is taken from the record itself, with fallbacks between field names.
 */
type DocumentProps = {
  record: PurchaseTaskRecord | PurchaseOrderRecord | PriceAuditRecord;
  title: string | null | undefined;
  code: string | null | undefined;
  /**
   * Passed raw, as text or number; PurchaseCard formats it with money, so it must not be formatted
   * beforehand.
   */
  amount: string | number | null | undefined;
  /**
   * Each route here has an [id] segment, which PurchaseCard fills from the record. A route with
   * another parameter name, such as the history page's [productId], would not fit.
   */
  opens:
    '/(app)/purchase-task/[id]' | '/(app)/business/purchase-order/[id]' | '/(app)/business/purchase/price-audit/[id]';
  openLabel: MessageKey;
};

/** What waits for a buyer: a task, an order or a price. */
export function PurchaseCard({ record, title, code, amount, opens, openLabel }: DocumentProps) {
  const { t } = useI18n();
  // Taken from the record rather than from the caller, so the link and the shown data belong to
  // the same document. If no id results, the card is still drawn, but without a link.
  const id = positiveId(record);
  // The three record types name the same facts differently, so firstPresent lists the candidates
  // in order of preference. For the label, statusText comes before auditStatusText, and the raw
  // status is the last resort. For the date, createdAt comes before purchaseDate, and updatedAt is
  // used only when both are absent.
  return (
    <RecordCard detail={id ? { pathname: opens, params: { id } } : undefined} detailLabel={t(openLabel)}>
      <CardHead
        title={display(title)}
        lines={[display(code)]}
        end={
          <StatusBadge
            status={record.status}
            label={display(firstPresent(record, 'statusText', 'auditStatusText', 'status'))}
          />
        }
      />
      <FactPairs
        facts={[
          [t('operations.purchase.field.buyer'), display(record.buyerName)],
          [
            t('operations.purchase.field.quantity'),
            quantity(firstPresent(record, 'plannedQuantity', 'purchaseQuantity')),
          ],
        ]}
      />
      <AmountLine
        amount={money(amount)}
        beside={<SmallText>{formatDateTime(firstPresent(record, 'createdAt', 'purchaseDate', 'updatedAt'))}</SmallText>}
      />
    </RecordCard>
  );
}

/**
 * Shows two statuses that must not be mixed up: the badge in the heading is that of the return
 * itself, the one beside the amount is that of its settlement.
 */
export function PurchaseReturnCard({ record }: { record: PurchaseReturnRecord }) {
  const { t } = useI18n();
  const id = positiveId(record);
  // The date has an empty label, as it is clear without one. returnTime is preferred, and
  // createdAt stands in while there is none.
  return (
    <RecordCard
      detail={id ? { pathname: '/(app)/business/purchase-return/[id]', params: { id } } : undefined}
      detailLabel={t('operations.purchase.action.viewReturn')}
    >
      <CardHead
        title={display(record.returnNo)}
        lines={[display(record.purchaseNo)]}
        end={<StatusBadge status={record.status} label={record.statusText} />}
      />
      <FactPairs
        facts={[
          [t('operations.purchase.field.supplier'), display(record.supplierName)],
          [t('operations.purchase.field.buyer'), display(record.buyerName)],
          [t('operations.purchase.field.warehouse'), display(record.warehouseName)],
          ['', formatDateTime(firstPresent(record, 'returnTime', 'createdAt'))],
        ]}
      />
      <AmountLine
        amount={money(record.totalAmount)}
        beside={<StatusBadge status={record.settlementStatus} label={record.settlementStatusText} />}
      />
    </RecordCard>
  );
}

/**
 * Labels for the status codes of history records, which are looked up here through labelOf instead
 * of being read from a text on the record. A new status code needs an entry here to get a
 * translated label.
 */
const historyStatuses: Record<string, MessageKey> = {
  pending_purchase: 'operations.purchase.status.pendingPurchase',
  pending_inbound: 'operations.purchase.status.pendingInbound',
  received: 'operations.purchase.status.received',
};

/** What was purchased of one product. */
export function PurchaseHistoryCard({ record }: { record: PurchaseHistoryRecord }) {
  const { t } = useI18n();
  // The link is keyed by product, not by the history row, because the page behind it lists the
  // purchases of one product. Passing the row's own id would open the wrong product.
  const productId = positiveId(record.productId);
  // Each metric joins two quantities in the order its label gives: planned before actual, inbound
  // before returned. With 10 planned and 8 actual, the first reads as 10 / 8, subject to how
  // quantity formats them. A missing category shows the "uncategorized" text instead of display's
  // usual fallback.
  return (
    <RecordCard
      detail={
        productId ? { pathname: '/(app)/business/purchase/history/[productId]', params: { productId } } : undefined
      }
      detailLabel={t('operations.purchase.action.viewPurchaseDetails')}
    >
      <CardHead
        title={display(record.productName)}
        lines={[display(record.productCode)]}
        end={<StatusBadge status={record.status} label={labelOf(historyStatuses, record.status, t)} />}
      />
      <Metrics>
        <Metric
          large
          label={t('operations.purchase.metric.plannedActual')}
          value={`${quantity(record.plannedQuantity)} / ${quantity(record.actualQuantity)}`}
        />
        <Metric
          large
          label={t('operations.purchase.metric.inboundReturn')}
          value={`${quantity(record.inboundQuantity)} / ${quantity(record.returnedQuantity)}`}
        />
      </Metrics>
      <FactPairs
        facts={[
          [
            t('operations.purchase.field.category'),
            display(record.categoryName, t('operations.purchase.field.uncategorized')),
          ],
          [t('operations.purchase.field.unit'), display(record.unitName)],
          [t('operations.purchase.field.lastPurchase'), display(record.lastPurchaseAt)],
          [t('operations.purchase.field.averagePrice'), knownPrice(record.actualAvgPrice)],
        ]}
      />
      <AmountLine
        amount={money(record.actualAmount)}
        beside={
          <SmallText>
            {`${t('operations.purchase.field.orders')} ${quantity(record.purchaseOrderCount)} · SKU ${quantity(record.skuCount)}`}
          </SmallText>
        }
      />
    </RecordCard>
  );
}

/** An amount, beside something smaller. */
export function AmountLine({ beside, amount }: { beside: ReactNode; amount: string }) {
  // The amount arrives as finished text, so callers run money over it first. What stands beside it
  // can be any node: the cards pass a date, a count or a badge.
  return (
    <InlineRow>
      {beside}
      <AppText size="sm" weight="bold">
        {amount}
      </AppText>
    </InlineRow>
  );
}

/**
 * Takes a single string, so callers join several parts in a template literal first, as the history
 * card does with its order and SKU counts.
 */
export function SmallText({ children }: { children: string }) {
  return (
    <AppText size="xs" color="secondary">
      {children}
    </AppText>
  );
}

/*
 * Shows a stock document of any kind on one screen. The kind picks the title, the icon and the
 * right to view from a shared table, and together with the id it makes up the query. Once read,
 * the record goes both to the content and to the actions in the footer, so the two speak of the
 * same state.
 */
import { useQuery } from '@tanstack/react-query';
import { useCanAccess } from '@/frame/access';
import {
  stockDocumentDetail,
  stockDocumentLines,
  type StockDocumentKind,
  type StockDocumentRecord,
} from '@/frame/api/warehouse/stockDocuments';
import { isYes } from '@/frame/codes';
import { firstPresent } from '@/frame/firstPresent';
import { display, formatDateTime, money, quantity } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { DetailItems } from '@/ui/DetailItems';
import { FactsCard } from '@/ui/FactsCard';
import { useRecordRefusal } from '@/ui/PageScreen';
import { RecordHero } from '@/ui/RecordHero';
import { RecordScreen } from '@/ui/RecordScreen';
import { StatusBadge } from '@/ui/StatusBadge';
import { StockDocumentActions } from './StockDocumentActions';
import { stockDocumentKinds } from './stockDocumentKinds';
import { stockDocumentStatus } from './stockDocumentState';

type Props = { kind: StockDocumentKind; id: number };

export function StockDocumentDetailScreen({ kind, id }: Props) {
  const { t } = useI18n();
  // The right to view belongs to the kind, so an account may open one kind of document and be
  // refused another.
  const { title, view } = stockDocumentKinds[kind];
  // Joins the check of the right with that of the id. `noRight` replaces only the message for the
  // missing right.
  const refusal = useRecordRefusal(useCanAccess([view]), id, { noRight: 'details.stock.permission.documentView' });
  // A refused document is not asked for at all, so the refusal must be worked out before this
  // query.
  const document = useQuery({ ...stockDocumentDetail(kind, id), enabled: !refusal });

  // The parent's `task` is the kind itself, so an inbound document leads up to the list of inbound
  // documents. The footer is a function of the record, as no action can be judged before there is
  // one.
  return (
    <RecordScreen
      title={t(title)}
      parent={{ pathname: '/(app)/business/warehouse/[task]', params: { task: kind } }}
      refusal={refusal}
      query={document}
      footer={(record) => <StockDocumentActions kind={kind} id={id} document={record} />}
    >
      {(record) => <StockDocumentContent kind={kind} document={record} />}
    </RecordScreen>
  );
}

type ContentProps = { kind: StockDocumentKind; document: StockDocumentRecord };

/**
 * There is no branch on the kind here: all kinds share one set of facts, and a fact tries the
 * field names of several kinds in turn.
 */
function StockDocumentContent({ kind, document }: ContentProps) {
  const { t } = useI18n();
  const { title, Icon } = stockDocumentKinds[kind];
  // Used twice below: as the status of the badge, and as its label when the record brings no text
  // of its own.
  const status = stockDocumentStatus(document);
  // The `??` steps in only when none of the listed fields is present, so the title of the kind is
  // the last resort. The number goes down to the `id` in the same way: a document with id 42 and
  // no number shows 42. A transfer from A to B without a `warehouseName` shows A as its warehouse,
  // and B in the line for the target.
  return (
    <>
      <RecordHero
        Icon={Icon}
        title={display(firstPresent(document, 'typeText', 'customerName', 'warehouseName') ?? t(title))}
        number={display(firstPresent(document, 'documentNo', 'inboundNo', 'outboundNo', 'orderNo', 'id'))}
        badge={
          <StatusBadge
            status={status}
            label={display(firstPresent(document, 'statusText', 'typeText', 'orderStatusText') ?? status)}
          />
        }
      />
      <FactsCard
        facts={[
          [
            t('details.field.warehouse'),
            display(firstPresent(document, 'warehouseName', 'fromWarehouseName', 'toWarehouseName')),
          ],
          [t('details.stock.field.targetWarehouse'), display(document.toWarehouseName)],
          [t('details.stock.field.businessNo'), display(firstPresent(document, 'bizNo', 'sourceNo', 'orderNo'))],
          [t('details.stock.field.customer'), display(document.customerName)],
          [t('details.stock.field.operator'), display(firstPresent(document, 'operatorName', 'createdByName'))],
          [t('details.stock.field.amount'), money(firstPresent(document, 'totalAmount', 'amount'))],
          [
            t('details.stock.field.printStatus'),
            isYes(document.isPrinted)
              ? t('details.stock.print.printedTimes', { count: quantity(document.printCount) })
              : t('details.stock.print.notPrinted'),
          ],
          [t('details.stock.field.createdAt'), formatDateTime(document.createdAt)],
          [
            t('details.stock.field.completedAt'),
            formatDateTime(firstPresent(document, 'completedAt', 'completedTime')),
          ],
          [t('details.field.remark'), display(document.remark)],
        ]}
      />
      <DetailItems
        title={t('details.stock.section.items')}
        items={stockDocumentLines(document)}
        emptyText={t('details.stock.empty.items')}
      />
    </>
  );
}

/*
 * Turns a stock document into a `StockCard`, where the kind of list it stands in decides on its
 * texts, its link and the label of that link.
 */
import type { StockDocumentKind, StockDocumentRecord } from '@/frame/api/warehouse/stockDocuments';
import { firstPresent } from '@/frame/firstPresent';
import { positiveId } from '@/frame/positiveId';
import { display } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import type { MessageKey } from '@/i18n/messages';
import { StockCard } from './StockCard';
import { stockDocumentKindOf } from './stockDocumentKinds';

/** The labels in lists that hold only one kind. In the others each document says itself what it is. */
const singleKinds: Partial<Record<StockDocumentKind, MessageKey>> = {
  shipment: 'operations.warehouse.action.viewShipment',
  inbound: 'operations.warehouse.action.viewInbound',
  outbound: 'operations.warehouse.action.viewOutbound',
};

type Props = { listed: StockDocumentKind; record: StockDocumentRecord };

export function StockDocumentCard({ listed, record }: Props) {
  const { t } = useI18n();
  // Without a usable id, `detail` below stays undefined and the card gets no address to open.
  const id = positiveId(record);
  // In a list of one kind the list settles the kind, whatever the record says; elsewhere it is
  // worked out from the record.
  const kind = singleKinds[listed] ? listed : stockDocumentKindOf(record, listed);
  // A shipment is known by its customer and order, other documents by their type and number. Where
  // the first name is missing, the number serves as the title too.
  const texts =
    listed === 'shipment'
      ? { title: display(firstPresent(record, 'customerName', 'orderNo')), code: display(record.orderNo) }
      : { title: display(firstPresent(record, 'typeText', 'documentNo')), code: display(record.documentNo) };
  return (
    <StockCard
      record={record}
      {...texts}
      detail={id ? { pathname: '/(app)/business/stock-document/[kind]/[id]', params: { kind, id } } : undefined}
      detailLabel={t(singleKinds[listed] ?? 'details.warehouseOperation.action.viewDocument')}
    />
  );
}

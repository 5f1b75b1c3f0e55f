import {
  stockDocumentLines,
  type StockDocumentKind,
  type StockDocumentRecord,
} from '@/frame/api/warehouse/stockDocuments';
import { firstPresent } from '@/frame/firstPresent';
import { positiveId } from '@/frame/positiveId';

type Rule = (document: StockDocumentRecord, kind: StockDocumentKind) => boolean;

export const stockDocumentStatus = (document: StockDocumentRecord) => firstPresent(document, 'status', 'orderStatus');

const isPending = (document: StockDocumentRecord) => stockDocumentStatus(document) === 'pending';

/** What the state of a document allows. */
export const stockDocumentRules = {
  outbound: (document, kind) =>
    kind === 'shipment' &&
    stockDocumentStatus(document) !== 'cancelled' &&
    document.outboundStatus !== 'completed' &&
    positiveId(document.warehouseId) !== undefined,
  executeCheck: (document, kind) => kind === 'check' && isPending(document) && stockDocumentLines(document).length > 0,
  cancelCheck: (document, kind) => kind === 'check' && isPending(document),
  settleBreakage: (document, kind) => kind === 'breakage' && isPending(document),
} satisfies Record<string, Rule>;

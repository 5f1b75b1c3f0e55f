/*
 * Holds what the pages need to know about each kind of stock document, and decides which kind a
 * given document is. The table is keyed by kind and gives the title, the viewing right, the icon
 * and, for some kinds, how printing is recorded. The function at the end turns a document's type
 * and source into such a key, which can then be looked up in the table.
 */
import ArrowDownToLine from 'lucide/dist/esm/icons/arrow-down-to-line.mjs';
import ArrowLeftRight from 'lucide/dist/esm/icons/arrow-left-right.mjs';
import ArrowUpFromLine from 'lucide/dist/esm/icons/arrow-up-from-line.mjs';
import Boxes from 'lucide/dist/esm/icons/boxes.mjs';
import ClipboardCheck from 'lucide/dist/esm/icons/clipboard-check.mjs';
import { warehouseApi } from '@/frame/api/warehouse/calls';
import type { StockDocumentKind, StockDocumentRecord } from '@/frame/api/warehouse/stockDocuments';
import { entryOf } from '@/frame/codes';
import { Permissions, type PermissionCode } from '@/frame/permissions';
import type { MessageKey } from '@/i18n/messages';
import type { IconShape } from '@/ui/IconDrawing';

/**
 * The printing right and the call that marks a document as printed form one optional entry, so a
 * kind can't have one without the other.
 */
type Kind = {
  title: MessageKey;
  view: PermissionCode;
  Icon: IconShape;
  /** For documents that go on paper. */
  print?: { right: PermissionCode; mark: (id: number) => Promise<unknown> };
};

/**
 * The Record type demands an entry for each kind, so a new kind fails to compile until it is
 * described here. Check, breakage, cost adjustment and the general document have no print entry.
 */
export const stockDocumentKinds: Record<StockDocumentKind, Kind> = {
  inbound: {
    title: 'details.stock.title.inbound',
    view: Permissions.stockInboundView,
    Icon: ArrowDownToLine,
    print: { right: Permissions.stockInboundPrint, mark: warehouseApi.markInboundPrinted },
  },
  outbound: {
    title: 'details.stock.title.outbound',
    view: Permissions.stockOutboundView,
    Icon: ArrowUpFromLine,
    print: { right: Permissions.stockOutboundPrint, mark: warehouseApi.markOutboundPrinted },
  },
  shipment: {
    title: 'details.stock.title.shipment',
    view: Permissions.stockShipmentsView,
    Icon: ArrowUpFromLine,
    print: { right: Permissions.stockShipmentsPrint, mark: warehouseApi.markShipmentPrinted },
  },
  check: { title: 'details.stock.title.check', view: Permissions.stockCheckView, Icon: ClipboardCheck },
  transfer: {
    title: 'details.stock.title.transfer',
    view: Permissions.stockTransferView,
    Icon: ArrowLeftRight,
    print: { right: Permissions.stockTransferPrint, mark: warehouseApi.markTransferPrinted },
  },
  breakage: { title: 'details.stock.title.breakage', view: Permissions.stockBreakageView, Icon: Boxes },
  'cost-adjustment': {
    title: 'details.stock.title.costAdjustment',
    view: Permissions.costAdjustmentView,
    Icon: Boxes,
  },
  document: { title: 'details.stock.title.document', view: Permissions.stockDocumentView, Icon: Boxes },
};

/**
 * Document types that settle the kind by themselves. The type "adjustment" is absent on purpose of
 * the lookup below: it covers more than one kind and needs the source as well.
 */
const kindsByType: Record<string, StockDocumentKind> = {
  inbound: 'inbound',
  outbound: 'outbound',
  transfer: 'transfer',
  check: 'check',
};

/**
 * Tells adjustments apart by their source. Loss and profit both open as breakage.
 */
const kindsBySource: Record<string, StockDocumentKind> = {
  cost_adjustment: 'cost-adjustment',
  adjust_loss: 'breakage',
  adjust_profit: 'breakage',
};

/** The document's own type decides which page opens it; without one, the kind of the list that it stands in. */
export function stockDocumentKindOf(document: StockDocumentRecord, listed: StockDocumentKind): StockDocumentKind {
  const { documentType, sourceType } = document;
  // The source counts for adjustments alone: an inbound document whose source is "adjust_loss"
  // stays inbound.
  const adjustment = documentType === 'adjustment' ? entryOf(kindsBySource, sourceType) : undefined;
  // An adjustment with the source "cost_adjustment" finds nothing by type and becomes
  // "cost-adjustment". With a source not in the table it takes the kind of its list, as do
  // shipments and general documents, which neither table names.
  return entryOf(kindsByType, documentType) ?? adjustment ?? listed;
}

import ArrowDownToLine from 'lucide/dist/esm/icons/arrow-down-to-line.mjs';
import ArrowLeftRight from 'lucide/dist/esm/icons/arrow-left-right.mjs';
import ArrowUpFromLine from 'lucide/dist/esm/icons/arrow-up-from-line.mjs';
import ClipboardCheck from 'lucide/dist/esm/icons/clipboard-check.mjs';
import PackageCheck from 'lucide/dist/esm/icons/package-check.mjs';
import TriangleExclamationPoint from 'lucide/dist/esm/icons/triangle-exclamation-point.mjs';
import { warehouseApi } from '@/frame/api/warehouse/calls';
import type { CreatedStockDocument, WarehouseOperationKind } from '@/frame/api/warehouse/stockDocuments';
import type { StockBreakageRequest } from '@/frame/api/warehouse/stockOperations';
import type { WarehouseRecord } from '@/frame/api/warehouse/warehouses';
import { firstFault, type LineRule } from '@/frame/draftLines';
import { Permissions, type PermissionCode } from '@/frame/permissions';
import { positiveId } from '@/frame/positiveId';
import { optionalText } from '@/frame/values';
import type { Translate } from '@/i18n/i18n';
import type { MessageKey } from '@/i18n/messages';
import type { Notice } from '@/ui/dialogs';
import type { IconShape } from '@/ui/IconDrawing';
import { offeredId } from '@/ui/recordOptions';
import {
  countedLine,
  countOf,
  countRule,
  latestCostRule,
  movedLine,
  quantityRule,
  revaluedLine,
  stockLimitRule,
  unitCostRule,
  type Items,
  type WarehouseOperationDraftItem,
} from './operationLines';

export type WarehouseOperationDraft = {
  /** The warehouses that somebody has chosen; `withWarehouses` adds the defaults. */
  warehouseId?: number;
  toWarehouseId?: number;
  time: string;
  remark: string;
  sourceType: StockBreakageRequest['sourceType'];
  items: Items;
};

export const emptyOperation: WarehouseOperationDraft = { time: '', remark: '', sourceType: 'adjust_loss', items: [] };

/** The fields of a document's lines, with their labels and rules. */
export type LineFields = {
  quantity?: MessageKey;
  count?: MessageKey;
  cost?: MessageKey;
  latestCost?: MessageKey;
  dates?: true;
  /** The document takes goods out, and no more than are there. */
  limited?: true;
  /** The document brings goods in, and so shows their value. */
  valued?: true;
  rules: LineRule<WarehouseOperationDraftItem>[];
};

const quantity = 'details.warehouseOperation.field.operationQuantity';
const unitCost = 'details.stock.field.unitCost';
const referenceCost = 'details.warehouseOperation.field.referenceCost';

const incoming: LineFields = {
  quantity,
  cost: unitCost,
  dates: true,
  valued: true,
  rules: [quantityRule, unitCostRule(unitCost)],
};
const outgoing: LineFields = { quantity, limited: true, rules: [quantityRule, stockLimitRule] };
const lost: LineFields = { ...outgoing, cost: referenceCost, rules: [...outgoing.rules, unitCostRule(referenceCost)] };
const counted: LineFields = { count: 'details.stockCheckExecute.field.actualQuantity', rules: [countRule] };
const revalued: LineFields = { latestCost: 'details.warehouseOperation.field.latestUnitCost', rules: [latestCostRule] };

type StockForm = {
  /** The document's name in the keys of its texts. */
  name: 'inbound' | 'outbound' | 'transfer' | 'check' | 'breakage' | 'costAdjustment';
  Icon: IconShape;
  risk: { label: MessageKey; status: 'completed' | 'processing' | 'pending' };
  create: PermissionCode;
  viewProducts: PermissionCode;
  search: MessageKey;
  /**
   * The document counts the stock of this moment, so it doesn't wait for the network: goods would move meanwhile, and
   * only the open form can show what has to be counted again.
   */
  counts?: true;
  /** The products needn't be in the warehouse yet. */
  takesNewProducts?: true;
  /** The label of the time when the goods came or left, where one may enter it. */
  time?: MessageKey;
  /** Asks for a second warehouse, which the goods go to. */
  hasTarget?: true;
  /** Asks whether goods are missing or too many. */
  hasSourceType?: true;
  fields: (sourceType: WarehouseOperationDraft['sourceType']) => LineFields;
  send: (draft: WarehouseOperationDraft) => Promise<CreatedStockDocument>;
};

/** In the order of their buttons. */
export const stockForms: Record<WarehouseOperationKind, StockForm> = {
  inbound: {
    name: 'inbound',
    Icon: ArrowDownToLine,
    risk: { label: 'details.warehouseOperation.risk.stockIn', status: 'completed' },
    create: Permissions.stockInboundCreate,
    viewProducts: Permissions.productSkuView,
    search: 'details.warehouseOperation.placeholder.searchProductSkuBarcode',
    takesNewProducts: true,
    time: 'details.warehouseOperation.field.inboundTime',
    fields: () => incoming,
    send: (draft) => warehouseApi.manualInbound({ ...timedHead(draft), items: draft.items.map(movedLine) }),
  },
  outbound: {
    name: 'outbound',
    Icon: ArrowUpFromLine,
    risk: { label: 'details.warehouseOperation.risk.stockOut', status: 'pending' },
    create: Permissions.stockOutboundCreate,
    viewProducts: Permissions.warehouseInventoryView,
    search: 'details.warehouseOperation.placeholder.searchProductSkuBatch',
    time: 'details.warehouseOperation.field.outboundTime',
    fields: () => outgoing,
    send: (draft) => warehouseApi.manualOutbound({ ...timedHead(draft), items: draft.items.map(movedLine) }),
  },
  check: {
    name: 'check',
    Icon: ClipboardCheck,
    risk: { label: 'details.warehouseOperation.risk.high', status: 'pending' },
    create: Permissions.stockCheckCreate,
    viewProducts: Permissions.stockCheckView,
    counts: true,
    search: 'details.warehouseOperation.placeholder.searchProductSkuLocation',
    fields: () => counted,
    send: (draft) => warehouseApi.createStockCheck({ ...head(draft), items: draft.items.map(countedLine) }),
  },
  transfer: {
    name: 'transfer',
    Icon: ArrowLeftRight,
    risk: { label: 'details.warehouseOperation.risk.twoWarehouses', status: 'processing' },
    create: Permissions.stockTransferCreate,
    viewProducts: Permissions.warehouseInventoryView,
    search: 'details.warehouseOperation.placeholder.searchSourceProductSkuBatch',
    hasTarget: true,
    fields: () => outgoing,
    send: ({ warehouseId = 0, toWarehouseId = 0, remark, items }) =>
      warehouseApi.transfer({
        fromWarehouseId: warehouseId,
        toWarehouseId,
        remark: optionalText(remark),
        items: items.map(movedLine),
      }),
  },
  breakage: {
    name: 'breakage',
    Icon: TriangleExclamationPoint,
    risk: { label: 'details.warehouseOperation.risk.reviewRequired', status: 'pending' },
    create: Permissions.stockBreakageCreate,
    viewProducts: Permissions.stockBreakageView,
    search: 'details.warehouseOperation.placeholder.searchProductSkuBatch',
    hasSourceType: true,
    fields: (sourceType) => ({ adjust_loss: lost, adjust_profit: incoming })[sourceType],
    send: (draft) =>
      warehouseApi.createBreakage({
        ...head(draft),
        sourceType: draft.sourceType,
        items: draft.items.map(movedLine),
      }),
  },
  'cost-adjustment': {
    name: 'costAdjustment',
    Icon: PackageCheck,
    risk: { label: 'details.warehouseOperation.risk.high', status: 'pending' },
    create: Permissions.costAdjustmentCreate,
    viewProducts: Permissions.costAdjustmentView,
    search: 'details.warehouseOperation.placeholder.searchProductSkuBatch',
    fields: () => revalued,
    send: (draft) => warehouseApi.createCostAdjustment({ ...head(draft), items: draft.items.map(revaluedLine) }),
  },
};

const head = ({ warehouseId = 0, remark }: WarehouseOperationDraft) => ({ warehouseId, remark: optionalText(remark) });
const timedHead = (draft: WarehouseOperationDraft) => ({ ...head(draft), completedAt: optionalText(draft.time) });

/**
 * The draft with its default warehouses: the first, and the first other one as the target. One that is no longer
 * `offered` is left empty, and not replaced.
 */
export function withWarehouses(
  draft: WarehouseOperationDraft,
  warehouses: WarehouseRecord[],
  offered: WarehouseRecord[],
): WarehouseOperationDraft {
  const warehouseId = draft.warehouseId ?? positiveId(warehouses[0]);
  const others = warehouses.map(positiveId).filter((id) => id !== warehouseId);
  const toWarehouseId = draft.toWarehouseId ?? others.find(Boolean);
  return { ...draft, warehouseId: offeredId(warehouseId, offered), toWarehouseId: offeredId(toWarehouseId, offered) };
}

/**
 * The draft without the figures of the stock. Booking it changes them, and the same draft entered again has to be
 * recognised.
 */
export const typedOnly = (draft: WarehouseOperationDraft, { cost, latestCost }: LineFields) => ({
  ...draft,
  items: draft.items.map((item) => ({
    ...item,
    currentQuantity: undefined,
    availableQuantity: undefined,
    unitCostDraft: cost && item.unitCostDraft,
    latestUnitCostDraft: latestCost && item.latestUnitCostDraft,
  })),
});

/** The counted lines; none where the document doesn't count. */
export const countedItems = (kind: WarehouseOperationKind, { items }: WarehouseOperationDraft) =>
  stockForms[kind].counts ? items.map((item) => ({ ...item, amount: countOf(item) })) : [];

/** The first thing that keeps the document from being sent. */
export function operationProblem(
  kind: WarehouseOperationKind,
  draft: WarehouseOperationDraft,
  t: Translate,
): Notice | undefined {
  const { rules } = stockForms[kind].fields(draft.sourceType);
  const message = headProblem(kind, draft, t) ?? firstFault(draft.items, rules, t);
  return message ? { title: t('details.warehouseOperation.alert.cannotSubmitTitle'), message } : undefined;
}

function headProblem(kind: WarehouseOperationKind, draft: WarehouseOperationDraft, t: Translate) {
  const { warehouseId, toWarehouseId, items } = draft;
  if (!warehouseId) return t('details.warehouseOperation.validation.warehouseRequired');
  if (stockForms[kind].hasTarget) {
    if (!toWarehouseId) return t('details.warehouseOperation.validation.toWarehouseRequired');
    if (toWarehouseId === warehouseId) return t('details.warehouseOperation.validation.sameWarehouse');
  }
  return items.length ? undefined : t('details.warehouseOperation.validation.skuRequired');
}

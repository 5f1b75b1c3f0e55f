import ClipboardList from 'lucide/dist/esm/icons/clipboard-list.mjs';
import ReceiptText from 'lucide/dist/esm/icons/receipt-text.mjs';
import ShoppingCart from 'lucide/dist/esm/icons/shopping-cart.mjs';
import type { CreatedRecord } from '@/frame/api/fields';
import { purchaseApi } from '@/frame/api/purchase/calls';
import type { PurchaseOrderRequest } from '@/frame/api/purchase/orders';
import type { PurchaseReturnType } from '@/frame/api/purchase/returns';
import { firstFault, type LineRule } from '@/frame/draftLines';
import { Permissions, type PermissionCode } from '@/frame/permissions';
import { formatDate, optionalText } from '@/frame/values';
import type { Translate } from '@/i18n/i18n';
import type { MessageKey } from '@/i18n/messages';
import type { Notice } from '@/ui/dialogs';
import type { IconShape } from '@/ui/IconDrawing';
import {
  orderLine,
  priceRule,
  quantityRule,
  returnableRule,
  returnLine,
  taskLine,
  type Items,
  type PurchaseOperationDraftItem,
} from './operationLines';

export type PurchaseOperationDraft = {
  supplierId?: number;
  buyerId?: number;
  warehouseId?: number;
  /** Sent with the warehouse's id. */
  warehouseName?: string;
  purchaseOrderId?: number;
  sourceType: PurchaseOrderRequest['sourceType'];
  returnType: PurchaseReturnType;
  expectedDate: string;
  returnTime: string;
  remark: string;
  items: Items;
};

export const emptyOperation = (): PurchaseOperationDraft => ({
  sourceType: 'manual',
  returnType: 'normal',
  expectedDate: formatDate(new Date()),
  returnTime: '',
  remark: '',
  items: [],
});

type Need = { field: 'supplierId' | 'buyerId' | 'purchaseOrderId' | 'warehouseId'; otherwise: MessageKey };

type PurchaseForm = {
  create: PermissionCode;
  /** The right to the list in which the new record stands. */
  view: PermissionCode;
  Icon: IconShape;
  risk: { label: MessageKey; status: 'pending' | 'processing' };
  /** The fields that it requires besides its lines, in the order in which missing ones are told. */
  needs: Need[];
  /** The rules for its lines. */
  rules: (draft: PurchaseOperationDraft) => LineRule<PurchaseOperationDraftItem>[];
  send: (draft: PurchaseOperationDraft) => Promise<CreatedRecord>;
  /** The page of the new record. */
  detail: '/(app)/purchase-task/[id]' | '/(app)/business/purchase-order/[id]' | '/(app)/business/purchase-return/[id]';
};

/** The documents of purchasing that people write by hand. */
export const purchaseForms = {
  task: {
    create: Permissions.purchaseTaskCreate,
    view: Permissions.purchaseTaskView,
    Icon: ClipboardList,
    risk: { label: 'details.purchaseOperation.risk.pendingPurchase', status: 'pending' },
    needs: [],
    rules: () => [quantityRule, priceRule(false)],
    send: ({ supplierId, buyerId, warehouseId, expectedDate, remark, items }) =>
      purchaseApi.createManualTask({
        supplierId,
        buyerId,
        warehouseId,
        expectedDate: optionalText(expectedDate),
        remark: optionalText(remark),
        items: items.map((item) => taskLine(item, { supplierId, buyerId })),
      }),
    detail: '/(app)/purchase-task/[id]',
  },
  order: {
    create: Permissions.purchaseOrderCreate,
    view: Permissions.purchaseOrderView,
    Icon: ShoppingCart,
    risk: { label: 'details.purchaseOperation.risk.settlement', status: 'processing' },
    needs: [
      { field: 'supplierId', otherwise: 'details.purchaseOperation.validation.supplierRequired' },
      { field: 'buyerId', otherwise: 'details.purchaseOperation.validation.buyerRequired' },
    ],
    rules: ({ sourceType }) => [quantityRule, priceRule(sourceType === 'temp')],
    send: ({ supplierId = 0, buyerId = 0, warehouseId, warehouseName, sourceType, remark, items }) =>
      purchaseApi.createOrder({
        supplierId,
        buyerId,
        warehouseId,
        warehouseName,
        sourceType,
        remark: optionalText(remark),
        items: items.map(orderLine),
      }),
    detail: '/(app)/business/purchase-order/[id]',
  },
  return: {
    create: Permissions.purchaseReturnCreate,
    view: Permissions.purchaseReturnView,
    Icon: ReceiptText,
    risk: { label: 'details.warehouseOperation.risk.stockOut', status: 'pending' },
    needs: [
      { field: 'purchaseOrderId', otherwise: 'details.purchaseOperation.validation.purchaseOrderRequired' },
      { field: 'warehouseId', otherwise: 'details.purchaseOperation.validation.returnWarehouseRequired' },
    ],
    rules: () => [quantityRule, returnableRule],
    send: ({ purchaseOrderId = 0, warehouseId = 0, warehouseName, returnType, returnTime, remark, items }) =>
      purchaseApi.createReturn({
        purchaseOrderId,
        warehouseId,
        warehouseName,
        returnType,
        returnTime: optionalText(returnTime),
        remark: optionalText(remark),
        items: items.map(returnLine),
      }),
    detail: '/(app)/business/purchase-return/[id]',
  },
} satisfies Record<string, PurchaseForm>;

export type PurchaseOperationKind = keyof typeof purchaseForms;

/** The first thing that keeps the document from being sent. */
export function operationProblem(
  kind: PurchaseOperationKind,
  draft: PurchaseOperationDraft,
  t: Translate,
): Notice | undefined {
  const { needs, rules }: PurchaseForm = purchaseForms[kind];
  const missing =
    needs.find(({ field }) => !draft[field])?.otherwise ??
    (draft.items.length ? undefined : 'details.purchaseOperation.validation.purchaseItemRequired');
  const message = missing ? t(missing) : firstFault(draft.items, rules(draft), t);
  return message ? { title: t('details.purchaseOperation.alert.cannotSubmitTitle'), message } : undefined;
}

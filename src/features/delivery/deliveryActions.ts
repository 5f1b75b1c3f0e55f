import { warehouseApi } from '@/frame/api/warehouse/calls';
import {
  isDeliveryActionEnabled,
  type DeliveryAction,
  type DeliveryActionRequest,
  type DeliveryTaskRecord,
} from '@/frame/api/warehouse/deliveryTasks';
import { firstPresent } from '@/frame/firstPresent';
import { isUnreadable, numberOrZero, numberText, readSum } from '@/frame/numbers';
import { Permissions, type PermissionCode } from '@/frame/permissions';
import { optionalText } from '@/frame/values';
import type { Translate } from '@/i18n/i18n';
import type { MessageKey } from '@/i18n/messages';
import type { DevicePosition } from '@/platform/position';
import type { Notice } from '@/ui/dialogs';

type ActionRow = {
  /** The button on the task's page. */
  label: MessageKey;
  /** The title of the action's own page, question and report, where that isn't the label. */
  title?: MessageKey;
  right: PermissionCode;
  /** Asked before sending, where the usual question says too little. */
  question?: MessageKey;
  run: (id: number, body: DeliveryActionRequest) => Promise<unknown>;
  /** The label of the reason, for an action that needs one. */
  reason?: MessageKey;
  /** The label of the amount, for an action about money. */
  amount?: MessageKey;
  /** The action takes a remark and nothing else. */
  withoutEvidence?: boolean;
  /** The action reports that something went wrong. */
  isFailure?: boolean;
  /** The action that the others lead to. */
  standsOut?: boolean;
};

/** What a driver does with a task, in the order of the day. */
export const deliveryActions: Record<DeliveryAction, ActionRow> = {
  load: {
    label: 'details.delivery.action.load',
    right: Permissions.warehouseDeliveryLoad,
    run: warehouseApi.loadDelivery,
  },
  arrive: {
    label: 'details.delivery.action.arrive',
    title: 'details.deliveryOperation.title.arrive',
    right: Permissions.warehouseDeliveryArrive,
    run: warehouseApi.arriveDelivery,
  },
  sign: {
    label: 'details.delivery.action.sign',
    right: Permissions.warehouseDeliverySign,
    question: 'details.deliveryOperation.confirm.signOrComplete',
    run: warehouseApi.signDelivery,
    standsOut: true,
  },
  'partial-sign': {
    label: 'details.delivery.action.partialSign',
    right: Permissions.warehouseDeliveryPartialSign,
    run: warehouseApi.partialSignDelivery,
    reason: 'details.deliveryOperation.field.partialSignReason',
  },
  reject: {
    label: 'details.delivery.action.reject',
    title: 'details.deliveryOperation.title.reject',
    right: Permissions.warehouseDeliveryReject,
    question: 'details.deliveryOperation.confirm.reject',
    run: warehouseApi.rejectDelivery,
    reason: 'details.deliveryOperation.field.rejectionReason',
    isFailure: true,
  },
  exception: {
    label: 'details.delivery.action.exception',
    title: 'details.deliveryOperation.title.exception',
    right: Permissions.warehouseDeliveryException,
    question: 'details.deliveryOperation.confirm.exception',
    run: warehouseApi.reportDeliveryException,
    reason: 'details.deliveryOperation.field.exceptionReason',
    isFailure: true,
  },
  cod: {
    label: 'details.delivery.action.collectCod',
    title: 'details.delivery.event.codCollected',
    right: Permissions.warehouseDeliveryCodCollect,
    run: warehouseApi.collectDeliveryCod,
    amount: 'details.delivery.field.codAmount',
  },
  'submit-receipt': {
    label: 'details.delivery.action.submitReceipt',
    right: Permissions.warehouseDeliveryReceiptSubmit,
    run: warehouseApi.submitDeliveryReceipt,
    amount: 'details.deliveryOperation.field.receiptAmount',
  },
  complete: {
    label: 'details.delivery.action.complete',
    right: Permissions.warehouseDeliveryComplete,
    question: 'details.deliveryOperation.confirm.signOrComplete',
    run: warehouseApi.completeDelivery,
    standsOut: true,
    withoutEvidence: true,
  },
};

/** Whether the step can be taken now. The server alone decides on a completion, unless there has been one. */
export const isDeliveryActionOpen = (task: DeliveryTaskRecord, action: DeliveryAction) =>
  action === 'complete' ? task.status !== 'completed' : isDeliveryActionEnabled(task, action);

const closedStatuses = ['completed', 'abnormal', 'cancelled'];

/** Nobody is on the way with the delivery any more. */
export const isDeliveryClosed = ({ status }: DeliveryTaskRecord) =>
  closedStatuses.includes(String(status ?? '').toLowerCase());

/**
 * Whether the task's page offers the step to an account that has the right to it. Somebody who can have a delivery
 * signed for doesn't need its plain completion.
 */
export function isDeliveryActionOffered(task: DeliveryTaskRecord, action: DeliveryAction, signs: boolean): boolean {
  if (action === 'complete') return !signs && !isDeliveryClosed(task);
  const hasMoney = !deliveryActions[action].amount || numberOrZero(task.codAmount) > 0;
  return hasMoney && isDeliveryActionEnabled(task, action);
}

type ActionDraft = {
  remark: string;
  reason: string;
  amount: string;
  payChannel: string;
};

export function actionDraft(action: DeliveryAction, task: DeliveryTaskRecord): ActionDraft {
  const unpaid = numberOrZero(task.unpaidAmount);
  const isPartlyPaid = unpaid > 0 && unpaid < numberOrZero(task.orderAmount);
  // What the customer still owes then isn't what the driver has in his pocket.
  const amount = action === 'submit-receipt' && isPartlyPaid ? 0 : firstPresent(task, 'codAmount', 'unpaidAmount');
  return { remark: '', reason: '', amount: numberText(amount, 2) || '0', payChannel: '' };
}

export function actionProblem(action: DeliveryAction, draft: ActionDraft, t: Translate): Notice | undefined {
  const { reason, amount } = deliveryActions[action];
  if (reason && !draft.reason.trim()) return { title: t('details.deliveryOperation.validation.reasonRequired') };
  const sum = readSum(draft.amount);
  if (amount && isUnreadable(sum)) return { title: t('details.common.amountUnreadable', { field: t(amount) }) };
  if (amount && !(Number(sum) > 0)) return { title: t('details.deliveryOperation.validation.validAmount') };
  return undefined;
}

/** The body without the photos; made when the person confirms, which is when it happened. */
export function actionBody(
  action: DeliveryAction,
  draft: ActionDraft,
  position: DevicePosition | undefined,
): DeliveryActionRequest {
  const { reason, amount, withoutEvidence } = deliveryActions[action];
  const remark = optionalText(draft.remark);
  if (withoutEvidence) return { remark };
  return {
    occurredAt: new Date().toISOString(),
    latitude: position?.latitude,
    longitude: position?.longitude,
    remark,
    reason: reason && draft.reason.trim(),
    ...(amount && { amount: Number(readSum(draft.amount)), payChannel: optionalText(draft.payChannel) }),
  };
}

import { warehouseApi } from '@/frame/api/warehouse/calls';
import type { DeliveryResourceKind } from '@/frame/api/warehouse/deliveryResources';
import type {
  DeliveryDispatchMode,
  DeliveryDispatchRequest,
  DeliveryTaskRecord,
} from '@/frame/api/warehouse/deliveryTasks';
import { numberText, readSum } from '@/frame/numbers';
import { positiveId } from '@/frame/positiveId';
import { optionalText } from '@/frame/values';
import type { Translate } from '@/i18n/i18n';
import type { MessageKey } from '@/i18n/messages';
import type { Notice } from '@/ui/dialogs';

type ModeRow = {
  title: MessageKey;
  field: MessageKey;
  run: (id: number, body: DeliveryDispatchRequest) => Promise<unknown>;
  /** The resource to choose, and the task's field for it; a fee is typed. */
  resource?: { kind: DeliveryResourceKind; id: 'driverId' | 'vehicleId' | 'routeId' };
};

/** What the office changes of a delivery. */
export const dispatchModes: Record<DeliveryDispatchMode, ModeRow> = {
  driver: {
    title: 'details.delivery.action.assignDriver',
    field: 'details.delivery.field.driver',
    run: warehouseApi.assignDeliveryDriver,
    resource: { kind: 'driver', id: 'driverId' },
  },
  vehicle: {
    title: 'details.delivery.action.changeVehicle',
    field: 'details.delivery.field.vehicle',
    run: warehouseApi.changeDeliveryVehicle,
    resource: { kind: 'vehicle', id: 'vehicleId' },
  },
  route: {
    title: 'details.delivery.action.changeRoute',
    field: 'details.delivery.field.route',
    run: warehouseApi.changeDeliveryRoute,
    resource: { kind: 'route', id: 'routeId' },
  },
  fee: {
    title: 'details.delivery.action.editFee',
    field: 'details.delivery.field.deliveryFee',
    run: warehouseApi.updateDeliveryFee,
  },
};

type DispatchDraft = { resourceId?: number; fee: string; remark: string };

export function dispatchDraft(mode: DeliveryDispatchMode, task: DeliveryTaskRecord): DispatchDraft {
  const { resource } = dispatchModes[mode];
  return {
    resourceId: resource && positiveId(task[resource.id]),
    fee: numberText(task.deliveryFee, 2) || '0',
    remark: '',
  };
}

export function dispatchProblem(mode: DeliveryDispatchMode, draft: DispatchDraft, t: Translate): Notice | undefined {
  if (dispatchModes[mode].resource) {
    return draft.resourceId ? undefined : { title: t('details.deliveryOperation.validation.validResource') };
  }
  return feeOf(draft) >= 0 ? undefined : { title: t('details.deliveryOperation.validation.validFee') };
}

/** An emptied field means no fee. */
const feeOf = ({ fee }: DispatchDraft) => readSum(fee) ?? 0;

export function dispatchBody(mode: DeliveryDispatchMode, draft: DispatchDraft): DeliveryDispatchRequest {
  const { resource } = dispatchModes[mode];
  return {
    ...(resource ? { [resource.id]: draft.resourceId } : { deliveryFee: feeOf(draft) }),
    remark: optionalText(draft.remark),
  };
}

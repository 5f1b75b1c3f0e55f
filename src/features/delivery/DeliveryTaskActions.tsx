import { useMutationState } from '@tanstack/react-query';
import { useCanAccess } from '@/frame/access';
import type { DeliveryAction, DeliveryDispatchMode, DeliveryTaskRecord } from '@/frame/api/warehouse/deliveryTasks';
import { keyIn } from '@/frame/codes';
import { Permissions } from '@/frame/permissions';
import { useI18n } from '@/i18n/i18n';
import { RecordActions } from '@/ui/RecordActions';
import { useSendingState } from '@/ui/useSendingState';
import { deliveryActions, isDeliveryActionOffered } from './deliveryActions';
import { dispatchModes } from './dispatchModes';

/** Leads the office to what it may change of a delivery. */
export function DispatchActions({ id }: { id: number }) {
  const { t } = useI18n();
  const modes = Object.keys(dispatchModes) as DeliveryDispatchMode[];
  const links = modes.map((mode) => [
    mode,
    {
      label: t(dispatchModes[mode].title),
      right: Permissions.warehouseDeliveryUpdate,
      href: { pathname: '/(app)/business/delivery/[id]/dispatch/[action]', params: { id, action: mode } },
    },
  ]);
  return (
    <RecordActions
      record={['delivery-task', id]}
      card={{ title: t('details.delivery.section.dispatch'), description: t('details.delivery.description.dispatch') }}
      actions={Object.fromEntries(links)}
    />
  );
}

export function LocationActions({ id }: { id: number }) {
  const { t } = useI18n();
  return (
    <RecordActions
      record={['delivery-task', id]}
      card={{ title: t('details.delivery.section.location') }}
      actions={{
        location: {
          label: t('details.delivery.action.reportLocation'),
          tone: 'secondary',
          right: Permissions.warehouseDeliveryLocationReport,
          href: { pathname: '/(app)/business/delivery/[id]/location', params: { id } },
        },
      }}
    />
  );
}

/** Leads the driver to the steps that the delivery allows now, and names those that haven't reached the server yet. */
export function FieldOperations({ id, task }: { id: number; task: DeliveryTaskRecord }) {
  const { t } = useI18n();
  const signs = useCanAccess([Permissions.warehouseDeliverySign]);
  const steps = Object.keys(deliveryActions) as DeliveryAction[];
  const links = steps.map((step) => [
    step,
    {
      label: t(deliveryActions[step].label),
      tone: deliveryActions[step].standsOut ? 'secondary' : 'ghost',
      right: deliveryActions[step].right,
      offered: isDeliveryActionOffered(task, step, signs),
      href: { pathname: '/(app)/business/delivery/[id]/action/[action]', params: { id, action: step } },
    },
  ]);
  const waiting = useMutationState({
    filters: { mutationKey: ['delivery-task', id], status: 'pending', predicate: ({ meta }) => !meta?.replied },
    select: ({ options }) => keyIn(deliveryActions, options.mutationKey?.[2]),
  });
  const names = waiting.flatMap((step) => (step ? [t(deliveryActions[step].label)] : []));
  const sending = useSendingState(names.length > 0);
  return (
    <RecordActions
      record={['delivery-task', id]}
      card={{
        title: t('details.delivery.section.fieldOperations'),
        description: sending ? `${names.join(', ')}: ${sending}` : t('details.delivery.description.fieldOperations'),
      }}
      actions={Object.fromEntries(links)}
    />
  );
}

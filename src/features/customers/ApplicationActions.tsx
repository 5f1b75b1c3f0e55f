/*
 * Offers the two decisions on a customer's application, each behind a confirmation sheet and the
 * same audit right. Both writes share what follows a success: the application's own query is named
 * as outdated, the customer data is refreshed, and the user is offered the way back to the pending
 * queue.
 */
import { customerApi } from '@/frame/api/customers/calls';
import { customerDetail, outdatedByCustomer } from '@/frame/api/customers/customers';
import { Permissions } from '@/frame/permissions';
import { useI18n } from '@/i18n/i18n';
import { RecordActions } from '@/ui/RecordActions';
import { useGoBack } from '@/ui/useGoBack';

/** Approves or rejects an application. The server decides whether that is still possible. */
export function ApplicationActions({ id, name }: { id: number; name: unknown }) {
  const { t } = useI18n();
  // Names the pending queue as the place to go, since only applications from that queue get these
  // actions.
  const back = useGoBack({ pathname: '/(app)/business/customer-queue/[queue]', params: { queue: 'pending' } });
  const done = t('operations.common.done');
  // Spread into both writes, so approving and rejecting end in the same way.
  const decision = {
    // The application is gone.
    outdate: [customerDetail('pending', id).queryKey],
    // The page has no application left to show after a decision, so the finish leads to the list
    // instead of leaving the user here.
    finish: () => ({ label: t('customers.action.backToList'), go: back }),
  };
  return (
    <RecordActions
      record={['customer-application', id]}
      recordName={name}
      refresh={outdatedByCustomer}
      actions={{
        approve: {
          label: t('customers.action.approve'),
          tone: 'success',
          right: Permissions.customerPendingAudit,
          sheet: {
            title: t('customers.confirm.approveTitle'),
            description: t('customers.confirm.approveDescription'),
            confirmLabel: t('customers.action.approve'),
            tone: 'success',
          },
          write: {
            ...decision,
            run: () => customerApi.approvePending(id),
            success: { title: done, message: t('customers.message.approved') },
          },
        },
        reject: {
          label: t('customers.action.reject'),
          tone: 'danger',
          right: Permissions.customerPendingAudit,
          sheet: {
            title: t('customers.confirm.rejectTitle'),
            description: t('customers.confirm.rejectDescription'),
            confirmLabel: t('customers.action.reject'),
            tone: 'danger',
            reasonLabel: t('customers.reason.reject'),
            reasonPlaceholder: t('customers.reason.rejectPlaceholder'),
            reasonRequired: true,
          },
          write: {
            ...decision,
            // The reason comes from the sheet, which is set to require one. Approving has no such
            // field and sends the id alone.
            run: (reason) => customerApi.rejectPending(id, reason),
            success: { title: done, message: t('customers.message.rejected') },
          },
        },
      }}
    />
  );
}

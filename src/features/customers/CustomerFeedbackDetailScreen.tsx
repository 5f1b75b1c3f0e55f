import { useQuery } from '@tanstack/react-query';
import { useCanAccess } from '@/frame/access';
import { customerApi } from '@/frame/api/customers/calls';
import { outdatedByCustomer } from '@/frame/api/customers/customers';
import { customerFeedbackDetail, type CustomerFeedbackRecord } from '@/frame/api/customers/feedback';
import { firstPresent } from '@/frame/firstPresent';
import { Permissions } from '@/frame/permissions';
import { positiveId } from '@/frame/positiveId';
import { display, formatDateTime, optionalText } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { FactsCard } from '@/ui/FactsCard';
import { useRefusal } from '@/ui/PageScreen';
import { RecordActions } from '@/ui/RecordActions';
import { RecordScreen } from '@/ui/RecordScreen';
import { SurfaceCard } from '@/ui/SurfaceCard';
import { CustomerFeedbackHead } from './CustomerFeedbackCard';
import { feedbackContent, isFeedbackPending } from './feedbackRecord';

/** What a customer told the company, and what came of it. */
export function CustomerFeedbackDetailScreen({ id }: { id: number }) {
  const { t } = useI18n();
  const refusal = useRefusal(
    [id > 0, 'customers.empty.feedbackInvalidId', 'address'],
    [useCanAccess([Permissions.customerFeedbackView]), 'customers.permission.feedback'],
  );
  const feedback = useQuery({ ...customerFeedbackDetail(id), enabled: !refusal });

  return (
    <RecordScreen
      title={t('customers.title.feedbackDetail')}
      parent={{ pathname: '/(app)/business/customer-queue/[queue]', params: { queue: 'feedback' } }}
      refusal={refusal}
      query={feedback}
      footer={(record) => <FeedbackActions id={id} record={record} />}
    >
      {(record) => (
        <>
          <SurfaceCard>
            <CustomerFeedbackHead large record={record} />
          </SurfaceCard>
          <FactsCard
            valueLines={0}
            facts={[
              [t('customers.detail.feedbackContent'), feedbackContent(record)],
              [t('customers.detail.contact'), display(record.contactName)],
              [t('customers.detail.phone'), display(record.phone)],
              [t('customers.detail.handlerRemark'), display(record.handlerRemark)],
              [t('customers.detail.processedAt'), formatDateTime(firstPresent(record, 'processedAt', 'updatedAt'))],
            ]}
          />
        </>
      )}
    </RecordScreen>
  );
}

function FeedbackActions({ id, record }: { id: number; record: CustomerFeedbackRecord }) {
  const { t } = useI18n();
  const customerId = positiveId(record.customerId);
  const isPending = isFeedbackPending(record);
  const right = Permissions.customerFeedbackProcess;
  const done = t('operations.common.done');
  return (
    <RecordActions
      record={['customer-feedback', id]}
      recordName={record.customerName}
      refresh={outdatedByCustomer}
      actions={{
        process: {
          label: t('customers.action.processFeedback'),
          right,
          offered: isPending,
          sheet: {
            title: t('customers.confirm.feedbackProcessTitle'),
            description: t('customers.confirm.feedbackProcessDescription'),
            confirmLabel: t('customers.action.confirmProcess'),
            reasonLabel: t('customers.reason.handlerRemark'),
            reasonPlaceholder: t('customers.reason.handlerRemarkPlaceholder'),
          },
          write: {
            run: (remark) => customerApi.processFeedback(id, optionalText(remark)),
            success: { title: done, message: t('customers.feedback.message.processed') },
          },
        },
        customer: {
          label: t('customers.action.openProfile'),
          tone: 'ghost',
          href: customerId
            ? { pathname: '/(app)/business/customer/[id]', params: { id: customerId, mode: 'customer' } }
            : undefined,
        },
        reopen: {
          label: t('customers.action.reopen'),
          tone: 'danger',
          right,
          offered: !isPending,
          sheet: {
            title: t('customers.confirm.feedbackReopenTitle'),
            description: t('customers.confirm.feedbackReopenDescription'),
            confirmLabel: t('customers.action.reopen'),
            tone: 'danger',
          },
          write: {
            run: () => customerApi.reopenFeedback(id),
            success: { title: done, message: t('customers.feedback.message.reopened') },
          },
        },
      }}
    />
  );
}

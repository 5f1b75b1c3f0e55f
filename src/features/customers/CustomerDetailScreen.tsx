/*
 * Shows the detail page of a customer or an applicant. The mode is reduced to one of two kinds,
 * which selects the right to check, the data to load and the extras: applications get approve and
 * reject in the footer, customers get their quote sheet. Address and right are checked before the
 * query may run, and the loaded record then fills the hero and the facts.
 */
import { useQuery } from '@tanstack/react-query';
import { useCanAccess } from '@/frame/access';
import { customerDetail } from '@/frame/api/customers/customers';
import { firstPresent } from '@/frame/firstPresent';
import { Permissions } from '@/frame/permissions';
import { display, money } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { FactsCard } from '@/ui/FactsCard';
import { useRefusal } from '@/ui/PageScreen';
import { RecordScreen } from '@/ui/RecordScreen';
import { ApplicationActions } from './ApplicationActions';
import { CustomerHero } from './CustomerHero';
import { customerQueues, type CustomerQueueMode } from './customerQueues';
import { CustomerQuoteSheetPanel } from './CustomerQuoteSheetPanel';

/** A customer, or somebody who applies to become one: `mode` is the queue from which the page was opened. */
export function CustomerDetailScreen({ id, mode }: { id: number; mode: CustomerQueueMode }) {
  const { t } = useI18n();
  // Each queue except 'pending' holds existing customers, so 'trace' becomes 'customer'. The
  // original mode is still needed below, to lead back to the queue the user came from.
  const kind = mode === 'pending' ? 'pending' : 'customer';
  // An id of 0, a negative one and NaN all fail the first check. The second asks for the view
  // right of the kind, not of the queue: somebody coming from 'trace' needs the right of the
  // customer queue.
  const refusal = useRefusal(
    [id > 0, 'customers.empty.detailInvalidId', 'address'],
    [useCanAccess([customerQueues[kind].view]), 'customers.permission.detail'],
  );
  // Kept out of the refusal, since a user without this right may still see the customer, just
  // without the quote sheet.
  const canQuote = useCanAccess([Permissions.customerQuoteView]);
  // The kind is part of the call, and ApplicationActions asks for the same 'pending' query when it
  // marks a decided application as outdated. Both must pass the same kind and id.
  const customer = useQuery({ ...customerDetail(kind, id), enabled: !refusal });

  return (
    <RecordScreen
      title={t('customers.title.detail')}
      parent={{ pathname: '/(app)/business/customer-queue/[queue]', params: { queue: mode } }}
      refusal={refusal}
      query={customer}
      notFound={t('customers.empty.customer')}
      footer={({ name }) => (kind === 'pending' ? <ApplicationActions id={id} name={name} /> : null)}
    >
      {(record) => (
        <>
          <CustomerHero record={record} />
          <FactsCard
            valueLines={0}
            facts={[
              [t('customers.detail.code'), display(record.code)],
              [t('customers.detail.contact'), display(firstPresent(record, 'contactName', 'receiverName'))],
              [t('customers.detail.phone'), display(firstPresent(record, 'phone', 'receiverPhone'))],
              [t('customers.detail.group'), display(firstPresent(record, 'groupName', 'groupCode'))],
              [t('customers.detail.region'), display(record.regionName)],
              [
                t('customers.detail.defaultWarehouse'),
                display(firstPresent(record, 'warehouseName', 'defaultWarehouseName')),
              ],
              [t('customers.detail.payment'), display(firstPresent(record, 'paymentMethodName', 'paymentMethodCode'))],
              [t('customers.detail.creditLimit'), money(record.creditLimit)],
              [t('customers.detail.creditDays'), display(record.creditDays, '0')],
              [t('customers.detail.address'), display(firstPresent(record, 'address', 'receiverAddress'))],
              [t('customers.detail.remark'), display(record.remark)],
            ]}
          />
          {kind === 'customer' && canQuote ? <CustomerQuoteSheetPanel customerId={id} /> : null}
        </>
      )}
    </RecordScreen>
  );
}

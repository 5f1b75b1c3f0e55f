import type { DeliveryTaskRecord } from '@/frame/api/warehouse/deliveryTasks';
import { firstPresent } from '@/frame/firstPresent';
import { positiveId } from '@/frame/positiveId';
import { display, joinedTexts } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { StockCard } from '../warehouse/StockCard';
import { DeliveryNavigationButton } from './DeliveryNavigation';

/** A delivery in a list. A driver has many of one route, and knows them by their customers. */
export function DeliveryTaskCard({ record }: { record: DeliveryTaskRecord }) {
  const { t } = useI18n();
  const id = positiveId(record);
  return (
    <StockCard
      record={record}
      title={display(firstPresent(record, 'routeName', 'deliveryNo'))}
      code={joinedTexts(' · ', display(record.deliveryNo), record.customerName)}
      actions={id ? <DeliveryNavigationButton task={record} /> : undefined}
      detail={id ? { pathname: '/(app)/business/delivery/[id]', params: { id } } : undefined}
      detailLabel={t('operations.warehouse.action.viewDelivery')}
    />
  );
}

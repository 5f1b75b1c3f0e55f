import type { CustomerRecord } from '@/frame/api/customers/customers';
import { firstPresent } from '@/frame/firstPresent';
import { display } from '@/frame/values';
import { StatusBadge } from '@/ui/StatusBadge';

export function CustomerStatus({ record }: { record: CustomerRecord }) {
  return (
    <StatusBadge
      status={firstPresent(record, 'status', 'auditStatus')}
      label={display(firstPresent(record, 'statusText', 'auditStatusText', 'status', 'auditStatus'))}
    />
  );
}

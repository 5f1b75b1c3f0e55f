import type { UseQueryResult } from '@tanstack/react-query';
import { useCanAccess } from '@/frame/access';
import type { WarehouseRecord } from '@/frame/api/warehouse/warehouses';
import { Permissions } from '@/frame/permissions';
import type { PagedResult } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { NoPermissionState } from '@/ui/EmptyState';
import { warehouseOptions } from '@/ui/recordOptions';
import { SelectField } from '@/ui/SelectField';
import type { Choice } from '@/ui/useForm';

type Props = Choice<number | undefined> & {
  label: string;
  required?: boolean;
  list: UseQueryResult<PagedResult<WarehouseRecord>>;
};

/** The warehouse that the goods come to, or leave from. */
export function WarehouseField({ list, label, required, ...choice }: Props) {
  const { t } = useI18n();
  if (!useCanAccess([Permissions.warehouseView])) {
    return <NoPermissionState description={t('details.purchaseOperation.permission.viewWarehouses')} />;
  }
  return (
    <SelectField
      {...choice}
      label={label}
      required={required}
      optional={!required}
      allowClear={!required}
      clearLabel={t('details.purchaseOperation.action.noWarehouse')}
      placeholder={t('details.purchaseOperation.placeholder.warehouse')}
      emptyText={t('details.purchaseOperation.empty.noWarehouses')}
      options={warehouseOptions(list.data)}
    />
  );
}

import type { Text } from '@/frame/api/fields';
import type { SupplierSaveBody } from '@/frame/api/purchase/suppliers';
import { useI18n } from '@/i18n/i18n';
import { StatusBadge } from '@/ui/StatusBadge';

/** A supplier is in use unless somebody has said otherwise. */
export const supplierStatusOf = (status: Text | undefined): SupplierSaveBody['status'] =>
  status === 'inactive' ? 'inactive' : 'active';

export function SupplierStatus({ status }: { status: Text | undefined }) {
  const { t } = useI18n();
  return <StatusBadge status={status} label={t(`purchase.common.status.${supplierStatusOf(status)}`)} />;
}

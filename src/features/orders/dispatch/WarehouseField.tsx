import { useI18n } from '@/i18n/i18n';
import { EmptyState } from '@/ui/EmptyState';
import { FailureText } from '@/ui/FailureText';
import { SelectField, type SelectOption } from '@/ui/SelectField';

type Props = {
  loading: boolean;
  error?: unknown;
  options: SelectOption<number>[];
  value?: number;
  onChange: (value: number | null) => void;
};

/** The warehouse that an order leaves from. */
export function WarehouseField({ loading, error, options, value, onChange }: Props) {
  const { t } = useI18n();
  if (loading) return <EmptyState description={t('orders.operation.loading.warehouses')} />;
  if (error) return <FailureText error={error} fallback={t('orders.operation.error.loadWarehouses')} />;
  return (
    <SelectField
      label={t('orders.operation.field.outboundWarehouse')}
      required
      emptyText={t('orders.operation.empty.noWarehouses')}
      placeholder={t('orders.operation.placeholder.warehouse')}
      options={options}
      value={value}
      onChange={onChange}
    />
  );
}

import { useI18n } from '@/i18n/i18n';
import { EmptyState } from '@/ui/EmptyState';
import { FailureText } from '@/ui/FailureText';
import { SelectField, type SelectOption } from '@/ui/SelectField';

type Props = {
  label: string;
  loading: boolean;
  error?: unknown;
  options: SelectOption<number>[];
  value?: number;
  onChange: (value: number | null) => void;
};

/** Who or what delivers an order; it may stay open. */
export function ResourcePicker({ label, loading, error, options, value, onChange }: Props) {
  const { t } = useI18n();
  if (loading) return <EmptyState description={t('orders.operation.loading.resource', { label })} />;
  if (error) return <FailureText error={error} fallback={t('orders.operation.error.loadResource', { label })} />;
  return (
    <SelectField
      label={label}
      optional
      allowClear
      clearLabel={t('orders.operation.resource.unassigned')}
      emptyText={t('orders.operation.empty.noResources')}
      placeholder={t('orders.operation.placeholder.select')}
      options={options}
      value={value}
      onChange={onChange}
    />
  );
}

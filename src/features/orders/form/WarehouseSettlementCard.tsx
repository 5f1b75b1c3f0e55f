import type { OrderOptions } from '@/frame/api/orders/options';
import { useI18n } from '@/i18n/i18n';
import { warehouseOptions } from '@/ui/recordOptions';
import { SectionHeader } from '@/ui/SectionHeader';
import { SelectField } from '@/ui/SelectField';
import { SurfaceCard } from '@/ui/SurfaceCard';
import type { Choice } from '@/ui/useForm';
import { settlementOptions, type SettlementMethod } from './orderFormDraft';

type Props = {
  options: OrderOptions | null;
  warehouse: Choice<number | undefined>;
  settlement: Choice<SettlementMethod | undefined>;
};

export function WarehouseSettlementCard({ options, warehouse, settlement }: Props) {
  const { t } = useI18n();
  return (
    <SurfaceCard>
      <SectionHeader title={t('orders.form.section.warehouseSettlement')} />
      <SelectField
        {...warehouse}
        label={t('orders.filter.warehouse')}
        optional
        placeholder={t('orders.form.placeholder.chooseWarehouse')}
        emptyText={t('orders.empty.noWarehouses')}
        allowClear
        clearLabel={t('orders.form.action.noSpecificWarehouse')}
        options={warehouseOptions(options?.warehouses)}
      />
      <SelectField
        {...settlement}
        label={t('orders.form.field.settlementMethod')}
        required
        placeholder={t('orders.form.placeholder.chooseSettlementMethod')}
        emptyText={t('orders.empty.noPayments')}
        options={settlementOptions(options)}
      />
    </SurfaceCard>
  );
}

import type { OrderOptions } from '@/frame/api/orders/options';
import { useI18n } from '@/i18n/i18n';
import { SectionHeader } from '@/ui/SectionHeader';
import { SelectField } from '@/ui/SelectField';
import { SurfaceCard } from '@/ui/SurfaceCard';
import { settlementOptions, warehouseOptions, type SettlementMethod } from './orderFormDraft';

type Props = {
  options: OrderOptions | null;
  warehouseId?: number;
  onWarehouse: (id: number | undefined) => void;
  settlementMethod?: SettlementMethod;
  onSettlement: (method: SettlementMethod | undefined) => void;
};

export function WarehouseSettlementCard({ options, warehouseId, onWarehouse, settlementMethod, onSettlement }: Props) {
  const { t } = useI18n();
  return (
    <SurfaceCard>
      <SectionHeader title={t('orders.form.section.warehouseSettlement')} />
      <SelectField
        label={t('orders.filter.warehouse')}
        optional
        placeholder={t('orders.form.placeholder.chooseWarehouse')}
        emptyText={t('orders.empty.noWarehouses')}
        allowClear
        clearLabel={t('orders.form.action.noSpecificWarehouse')}
        options={warehouseOptions(options)}
        value={warehouseId}
        onChange={(id) => onWarehouse(id ?? undefined)}
      />
      <SelectField
        label={t('orders.form.field.settlementMethod')}
        required
        placeholder={t('orders.form.placeholder.chooseSettlementMethod')}
        emptyText={t('orders.empty.noPayments')}
        options={settlementOptions(options)}
        value={settlementMethod}
        onChange={(method) => onSettlement(method ?? undefined)}
      />
    </SurfaceCard>
  );
}

import type { WarehouseOperationKind } from '@/frame/api/warehouse/stockDocuments';
import type { WarehouseRecord } from '@/frame/api/warehouse/warehouses';
import { useI18n } from '@/i18n/i18n';
import { warehouseOptions } from '@/ui/recordOptions';
import { SectionHeader } from '@/ui/SectionHeader';
import { SelectField } from '@/ui/SelectField';
import { SurfaceCard } from '@/ui/SurfaceCard';
import { TextField } from '@/ui/TextField';
import { UnderlineTabs } from '@/ui/UnderlineTabs';
import { stockForms, type WarehouseOperationDraft } from './stockForms';

type Props = {
  kind: WarehouseOperationKind;
  draft: WarehouseOperationDraft;
  warehouses: WarehouseRecord[];
  change: (next: Partial<WarehouseOperationDraft>) => void;
};

/** The fields of a document besides its lines. */
export function OperationHead({ kind, draft, warehouses, change }: Props) {
  const { t } = useI18n();
  const { hasTarget, hasSourceType, time } = stockForms[kind];
  const { warehouseId, toWarehouseId } = draft;
  const options = warehouseOptions(warehouses);
  return (
    <SurfaceCard>
      <SectionHeader title={t('details.warehouseOperation.section.warehouseOperation')} />
      <SelectField
        label={t(
          hasTarget
            ? 'details.warehouseOperation.field.fromWarehouse'
            : 'details.warehouseOperation.field.operationWarehouse',
        )}
        required
        placeholder={t('details.warehouseOperation.placeholder.warehouse')}
        emptyText={t('details.warehouseOperation.empty.noWarehouses')}
        options={options}
        value={warehouseId}
        onChange={(id) => {
          // People close the list of options by a tap on the chosen one.
          if (id === warehouseId) return change({ warehouseId });
          // The lines were from the other warehouse's stock, and nothing is transferred to where it already is.
          const target = id === toWarehouseId ? { toWarehouseId: undefined } : {};
          change({ warehouseId: id ?? undefined, items: [], ...target });
        }}
      />
      {hasTarget ? (
        <SelectField
          label={t('details.warehouseOperation.field.toWarehouse')}
          required
          placeholder={t('details.warehouseOperation.placeholder.toWarehouse')}
          emptyText={t('details.warehouseOperation.empty.noTargetWarehouses')}
          options={options.filter(({ value }) => value !== warehouseId)}
          value={toWarehouseId}
          onChange={(id) => change({ toWarehouseId: id ?? undefined })}
        />
      ) : null}
      {hasSourceType ? (
        <UnderlineTabs
          options={[
            { value: 'adjust_loss', label: t('details.warehouseOperation.tab.loss') },
            { value: 'adjust_profit', label: t('details.warehouseOperation.tab.profit') },
          ]}
          value={draft.sourceType}
          onChange={(sourceType) => change({ sourceType })}
        />
      ) : null}
      {time ? (
        <TextField
          label={t(time)}
          optional
          placeholder="YYYY-MM-DD HH:mm:ss"
          value={draft.time}
          onChangeText={(text) => change({ time: text })}
        />
      ) : null}
      <TextField
        label={t('details.field.remark')}
        optional
        multiline
        placeholder={t('details.warehouseOperation.placeholder.remark')}
        value={draft.remark}
        onChangeText={(remark) => change({ remark })}
      />
    </SurfaceCard>
  );
}

import { useQuery } from '@tanstack/react-query';
import { router } from 'expo-router';
import { useState } from 'react';
import { useCanAccess } from '@/frame/access';
import {
  createdDocumentAddress,
  outdatedByStock,
  type WarehouseOperationKind,
} from '@/frame/api/warehouse/stockDocuments';
import { stockOperationProducts } from '@/frame/api/warehouse/stockOperations';
import { activeWarehouses, warehouseName } from '@/frame/api/warehouse/warehouses';
import { namingZeros, type ChangeLines } from '@/frame/draftLines';
import { positiveId } from '@/frame/positiveId';
import { asArray, money, quantity } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { DocumentForm } from '@/ui/DocumentForm';
import { NoPermissionState } from '@/ui/EmptyState';
import { useRefusal } from '@/ui/PageScreen';
import { SectionHeader } from '@/ui/SectionHeader';
import { useFirstRead } from '@/ui/useFirstRead';
import { useForm } from '@/ui/useForm';
import { DraftItemCard } from './DraftItemCard';
import { estimatedAmount, type WarehouseOperationDraftItem } from './operationLines';
import { OperationHead } from './OperationHead';
import { OperationProducts } from './OperationProducts';
import { countedItems, emptyOperation, operationProblem, stockForms, typedOnly, withWarehouses } from './stockForms';
import { useLatestStock } from './useLatestStock';

/** Enters one document of the warehouse by hand. */
export function WarehouseOperationFormScreen({ kind }: { kind: WarehouseOperationKind }) {
  const { t } = useI18n();
  const operation = stockForms[kind];
  const name = `details.warehouseOperation.${operation.name}` as const;
  const canCreate = useCanAccess([operation.create]);
  const canViewProducts = useCanAccess([operation.viewProducts]);
  const refusal = useRefusal([canCreate, 'details.warehouseOperation.permission.create']);
  const warehouses = useQuery({ ...activeWarehouses, enabled: canCreate });
  const rows = asArray(warehouses.data);
  const firstRows = asArray(useFirstRead(warehouses.data));

  const { refuseMoved, movedItems, forgetMovedItems } = useLatestStock();
  const form = useForm({
    filled: emptyOperation,
    check: (values) => operationProblem(kind, withWarehouses(values, firstRows, rows), t),
    question: (values) => ({
      title: t(`${name}.confirmTitle`),
      message: namingZeros(t(`${name}.confirmMessage`), countedItems(kind, values), t),
      confirmLabel: t('details.warehouseOperation.action.confirmSubmit'),
      cancelLabel: t('details.common.review'),
    }),
    body: (values) => withWarehouses(values, firstRows, rows),
    name: (body) => ['stock-document', 'create', kind, typedOnly(body, operation.fields(body.sourceType))],
    run: async (body) => {
      if (operation.counts) await refuseMoved(body);
      return operation.send(body);
    },
    onlineOnly: operation.counts,
    refresh: outdatedByStock,
    success: { title: t('details.warehouseOperation.alert.submittedTitle'), message: t(`${name}.success`) },
    about: ({ items }) => [t(`${name}.title`), items[0]?.name],
    whereToLook: {
      title: t(`operations.warehouse.tab.${operation.name}`),
      address: { pathname: '/(app)/business/warehouse/[task]', params: { task: kind } },
    },
    finish: (reply) => {
      const document = createdDocumentAddress(kind, reply);
      return document
        ? { label: t('details.warehouseOperation.action.viewDocument'), go: () => router.replace(document) }
        : {
            label: t('details.warehouseOperation.action.backToWarehouse'),
            go: () => router.replace({ pathname: '/(app)/business/warehouse/[task]', params: { task: 'inventory' } }),
          };
    },
  });
  const draft = withWarehouses(form.values, firstRows, rows);
  const { warehouseId, toWarehouseId, items } = draft;
  const fields = operation.fields(draft.sourceType);
  const nameOf = (id: number | undefined) => warehouseName(rows.find((row) => positiveId(row) === id) ?? {});
  const { change } = form;
  if (movedItems && !form.sent) {
    forgetMovedItems();
    change({ items: movedItems });
  }
  const changeItems: ChangeLines<WarehouseOperationDraftItem> = (next) =>
    change((values) => ({ items: next(values.items) }));

  const [keyword, setKeyword] = useState('');
  const canFind = operation.takesNewProducts || warehouseId !== undefined;
  const products = useQuery({
    ...stockOperationProducts(kind, warehouseId, keyword),
    enabled: canCreate && canViewProducts && canFind,
  });

  return (
    <DocumentForm
      title={t(`${name}.title`)}
      parent="/(app)/business/warehouse"
      refusal={refusal}
      choices={[warehouses]}
      reads={[products]}
      hero={{
        Icon: operation.Icon,
        title: t(`${name}.heroTitle`),
        description: t(`${name}.heroDescription`),
        risk: { ...operation.risk, label: t(operation.risk.label) },
      }}
      form={form}
      submitLabel={t(`${name}.submit`)}
      lines={{
        title: t('details.warehouseOperation.section.operationItems'),
        empty: t('details.warehouseOperation.empty.selectSkuBeforeSubmit'),
        items,
        card: (item) => <DraftItemCard item={item} fields={fields} changeItems={changeItems} />,
      }}
      summary={{
        about: {
          label: t('details.warehouseOperation.field.currentWarehouse'),
          value: nameOf(warehouseId),
          note: operation.hasTarget
            ? `${t('details.warehouseOperation.field.to')}: ${nameOf(toWarehouseId)}`
            : undefined,
        },
        total: {
          label: t('details.warehouseOperation.field.itemCount'),
          value: quantity(items.length),
          note: fields.valued
            ? `${t('details.warehouseOperation.field.estimatedAmount')}: ${money(estimatedAmount(items))}`
            : undefined,
        },
      }}
    >
      <OperationHead kind={kind} draft={draft} warehouses={rows} change={form.change} />

      <SectionHeader title={t('details.warehouseOperation.section.selectProducts')} />
      {canViewProducts ? (
        <OperationProducts
          kind={kind}
          keyword={keyword}
          onKeyword={setKeyword}
          query={products}
          empty={t(
            canFind
              ? 'details.warehouseOperation.empty.noMatchingProducts'
              : 'details.warehouseOperation.empty.chooseWarehouseFirst',
          )}
          items={items}
          changeItems={changeItems}
        />
      ) : (
        <NoPermissionState description={t('details.warehouseOperation.permission.selectProducts')} />
      )}
    </DocumentForm>
  );
}

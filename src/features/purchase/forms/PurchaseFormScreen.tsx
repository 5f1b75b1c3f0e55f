import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { useCanAccess } from '@/frame/access';
import { activeBuyers } from '@/frame/api/purchase/buyers';
import { purchaseProducts } from '@/frame/api/purchase/products';
import { activeSuppliers, supplierBuyer } from '@/frame/api/purchase/suppliers';
import { defaultWarehouse, warehouseName } from '@/frame/api/warehouse/warehouses';
import { Permissions } from '@/frame/permissions';
import { positiveId } from '@/frame/positiveId';
import { asArray, display, money } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { DocumentForm } from '@/ui/DocumentForm';
import { NoPermissionState } from '@/ui/EmptyState';
import { SectionHeader } from '@/ui/SectionHeader';
import { SelectField } from '@/ui/SelectField';
import { SurfaceCard } from '@/ui/SurfaceCard';
import { TextField } from '@/ui/TextField';
import { UnderlineTabs } from '@/ui/UnderlineTabs';
import { useFirstRead } from '@/ui/useFirstRead';
import { buyerOptions, supplierOptions } from '../choices';
import { estimatedAmount, type ChangeItems } from './operationLines';
import { emptyOperation } from './purchaseForms';
import { PurchaseLineCard } from './PurchaseLineCard';
import { PurchaseProducts } from './PurchaseProducts';
import { usePurchaseChoices, usePurchaseOperation } from './usePurchaseOperation';
import { WarehouseField } from './WarehouseField';

const kinds = {
  task: {
    supplier: 'details.purchaseOperation.field.defaultSupplier',
    buyer: 'details.purchaseOperation.field.defaultBuyer',
    required: false,
    hasSourceType: false,
    hasExpectedDate: true,
  },
  order: {
    supplier: 'details.field.supplier',
    buyer: 'details.field.buyer',
    required: true,
    hasSourceType: true,
    hasExpectedDate: false,
  },
} as const;

/** Creates a purchase task, or a purchase order. */
export function PurchaseFormScreen({ kind }: { kind: keyof typeof kinds }) {
  const { t } = useI18n();
  const fields = kinds[kind];
  const need = { required: fields.required, optional: !fields.required, allowClear: !fields.required };
  const choices = usePurchaseChoices(kind);
  const { canCreate, warehouses } = choices;
  const canViewSuppliers = useCanAccess([Permissions.supplierView]);
  const canViewBuyers = useCanAccess([Permissions.purchaseBuyerView]);
  const canViewProducts = useCanAccess([Permissions.purchaseProductView]);
  const suppliers = useQuery({ ...activeSuppliers, enabled: canCreate && canViewSuppliers });
  const buyers = useQuery({ ...activeBuyers, enabled: canCreate && canViewBuyers });
  const supplierRows = asArray(suppliers.data);
  const buyerRows = asArray(buyers.data);

  const filled = {
    ...emptyOperation(),
    supplierId: positiveId(asArray(useFirstRead(suppliers.data))[0]),
    buyerId: positiveId(asArray(useFirstRead(buyers.data))[0]),
    warehouseId: positiveId(defaultWarehouse(asArray(useFirstRead(warehouses.data)))),
  };
  const { form, values, page, warehouse } = usePurchaseOperation(kind, filled, { ...choices, suppliers, buyers });
  const { supplierId, buyerId, sourceType, items } = values;
  const supplier = supplierRows.find((row) => positiveId(row) === supplierId);
  const buyer = buyerRows.find((row) => positiveId(row) === buyerId);

  const chooseSupplier = (id: number | null) => {
    // Without a supplier the lines keep theirs.
    if (!id) return form.change({ supplierId: undefined });
    const itsBuyer = supplierBuyer(supplierRows.find((row) => positiveId(row) === id) ?? {}, buyerRows);
    form.change((draft) => ({
      supplierId: id,
      buyerId: itsBuyer ?? draft.buyerId,
      // People close the list of options by a tap on the chosen one.
      items: id === draft.supplierId ? draft.items : [],
    }));
  };
  const { change } = form;
  const changeItems: ChangeItems = (next) => change((draft) => ({ items: next(draft.items) }));

  const [keyword, setKeyword] = useState('');
  const isTemporary = sourceType === 'temp';
  const canFind = !fields.required || isTemporary || supplierId !== undefined;
  const products = useQuery({
    ...purchaseProducts({ supplierId: isTemporary ? undefined : supplierId, buyerId, keyword }),
    enabled: canCreate && canViewProducts && canFind,
  });

  return (
    <DocumentForm
      {...page}
      choices={[suppliers, buyers, warehouses]}
      reads={[products]}
      lines={{
        title: t('details.purchaseOperation.section.submitItems'),
        empty: t('details.purchaseOperation.empty.selectItemsBeforeSubmit'),
        items,
        card: (item) => (
          <PurchaseLineCard kind={kind} priceRequired={isTemporary} item={item} changeItems={changeItems} />
        ),
      }}
      summary={{
        about: {
          label: t('details.purchaseOperation.field.supplierBuyer'),
          value: `${display(supplier?.name ?? supplier?.code)} / ${display(buyer?.name ?? buyer?.account)}`,
          note: `${t('details.field.warehouse')}: ${warehouseName(warehouse ?? {})}`,
        },
        total: { label: t('details.purchaseOperation.field.estimatedAmount'), value: money(estimatedAmount(items)) },
      }}
    >
      <SurfaceCard>
        <SectionHeader title={t('details.purchaseOperation.section.purchaseBasics')} />
        {fields.hasSourceType ? (
          <UnderlineTabs
            options={[
              { value: 'manual', label: t('details.purchaseOperation.tab.standardPurchase') },
              { value: 'temp', label: t('details.purchaseOperation.tab.temporaryPurchase') },
            ]}
            value={sourceType}
            onChange={(next) => form.change({ sourceType: next, items: next === sourceType ? items : [] })}
          />
        ) : null}
        {canViewSuppliers ? (
          <SelectField
            {...need}
            label={t(fields.supplier)}
            clearLabel={t('details.purchaseOperation.action.noSupplier')}
            placeholder={t('details.purchaseOperation.placeholder.supplier')}
            emptyText={t('details.purchaseOperation.empty.noSuppliers')}
            options={supplierOptions(supplierRows)}
            value={supplierId}
            onChange={chooseSupplier}
          />
        ) : (
          <NoPermissionState description={t('details.purchaseOperation.permission.viewSuppliers')} />
        )}
        {canViewBuyers ? (
          <SelectField
            {...form.choice('buyerId')}
            {...need}
            label={t(fields.buyer)}
            clearLabel={t('details.purchaseOperation.action.noBuyer')}
            placeholder={t('details.purchaseOperation.placeholder.buyer')}
            emptyText={t('details.purchaseOperation.empty.noBuyers')}
            options={buyerOptions(buyerRows)}
          />
        ) : (
          <NoPermissionState description={t('details.purchaseOperation.permission.viewBuyers')} />
        )}
      </SurfaceCard>

      <SurfaceCard>
        <SectionHeader title={t('details.purchaseOperation.section.warehouseRemark')} />
        <WarehouseField
          {...form.choice('warehouseId')}
          label={t('details.purchaseOperation.field.inboundWarehouse')}
          list={warehouses}
        />
        {fields.hasExpectedDate ? (
          <TextField
            {...form.field('expectedDate')}
            label={t('details.purchaseTask.field.expectedDate')}
            optional
            placeholder="YYYY-MM-DD"
          />
        ) : null}
        <TextField
          {...form.field('remark')}
          label={t('details.field.remark')}
          optional
          multiline
          placeholder={t('details.purchaseOperation.placeholder.operationRemark')}
        />
      </SurfaceCard>

      <SectionHeader title={t('details.purchaseOperation.section.selectProducts')} />
      {canViewProducts ? (
        <PurchaseProducts
          keyword={keyword}
          onKeyword={setKeyword}
          query={products}
          empty={t(
            canFind
              ? 'details.purchaseOperation.empty.noMatchingProducts'
              : 'details.purchaseOperation.empty.chooseSupplierFirst',
          )}
          chosen={{ supplierId, buyerId }}
          items={items}
          changeItems={changeItems}
        />
      ) : (
        <NoPermissionState description={t('details.purchaseOperation.permission.viewProducts')} />
      )}
    </DocumentForm>
  );
}

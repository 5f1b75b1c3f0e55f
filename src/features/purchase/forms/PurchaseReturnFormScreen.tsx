import { useQuery } from '@tanstack/react-query';
import { useRef, useState } from 'react';
import type { View } from 'react-native';
import { useCanAccess } from '@/frame/access';
import { purchaseOrderDetail, receivedPurchaseOrders } from '@/frame/api/purchase/orders';
import { purchaseReturnTypes } from '@/frame/api/purchase/returns';
import { warehouseName } from '@/frame/api/warehouse/warehouses';
import { Permissions } from '@/frame/permissions';
import { positiveId } from '@/frame/positiveId';
import { asArray, display, money } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { AfterLists } from '@/ui/AfterLists';
import { CandidateSearch } from '@/ui/CandidateSearch';
import { DocumentForm } from '@/ui/DocumentForm';
import { EmptyState, NoPermissionState } from '@/ui/EmptyState';
import { loadStateOf, QueryState } from '@/ui/QueryState';
import { SectionHeader } from '@/ui/SectionHeader';
import { SurfaceCard } from '@/ui/SurfaceCard';
import { TextField } from '@/ui/TextField';
import { UnderlineTabs } from '@/ui/UnderlineTabs';
import { useFirstRead } from '@/ui/useFirstRead';
import { estimatedAmount, type ChangeItems } from './operationLines';
import { emptyOperation } from './purchaseForms';
import { OrderToReturn } from './OrderToReturn';
import { PurchaseOrderPickCard } from './PurchaseOrderPickCard';
import { ReturnLineCard } from './ReturnLineCard';
import { usePurchaseChoices, usePurchaseOperation } from './usePurchaseOperation';
import { WarehouseField } from './WarehouseField';

/** Sends goods back to the supplier that they came from. An order's own page opens it with that order. */
export function PurchaseReturnFormScreen({ initialPurchaseOrderId }: { initialPurchaseOrderId?: number }) {
  const { t } = useI18n();
  const choices = usePurchaseChoices('return');
  const { canCreate, warehouses } = choices;
  const canViewOrders = useCanAccess([Permissions.purchaseOrderView]);
  const [keyword, setKeyword] = useState('');
  const [purchaseOrderId, setPurchaseOrderId] = useState(initialPurchaseOrderId);
  const orders = useQuery({ ...receivedPurchaseOrders(keyword), enabled: canCreate && canViewOrders });
  const chosen = useQuery({
    ...purchaseOrderDetail(purchaseOrderId ?? 0),
    enabled: canCreate && canViewOrders && purchaseOrderId !== undefined,
  });
  const order = chosen.data ?? {};

  const itsWarehouseId = positiveId(useFirstRead(chosen.data, purchaseOrderId)?.warehouseId);
  const offered = asArray(useFirstRead(warehouses.data)).map(positiveId);
  const filled = {
    ...emptyOperation(),
    purchaseOrderId,
    // Until somebody chooses a warehouse, the goods leave from where they are, if that can be chosen at all.
    warehouseId: itsWarehouseId ? offered.find((id) => id === itsWarehouseId) : offered[0],
  };
  const { form, page, warehouse } = usePurchaseOperation('return', filled, choices);
  const { items } = form.values;
  const { change } = form;
  const changeItems: ChangeItems = (next) => change((draft) => ({ items: next(draft.items) }));

  const orderLines = useRef<View>(null);
  return (
    <DocumentForm
      {...page}
      choices={[warehouses]}
      reads={[orders, chosen]}
      lines={{
        title: t('details.purchaseOperation.section.submitItems'),
        empty: t('details.purchaseOperation.empty.selectItemsBeforeSubmit'),
        items,
        card: (item) => <ReturnLineCard item={item} changeItems={changeItems} />,
      }}
      onward={
        purchaseOrderId
          ? { label: t('details.purchaseOperation.section.selectReturnItems'), to: orderLines }
          : undefined
      }
      summary={{
        about: {
          label: t('details.purchase.field.purchaseOrder'),
          value: display(order.purchaseNo),
          note: `${t('details.field.warehouse')}: ${warehouseName(warehouse ?? {})}`,
        },
        total: { label: t('details.purchaseOperation.field.estimatedAmount'), value: money(estimatedAmount(items)) },
      }}
    >
      <SectionHeader title={t('details.purchaseOperation.section.selectPurchaseOrder')} />
      {canViewOrders ? (
        <CandidateSearch
          placeholder={t('details.purchaseOperation.placeholder.searchOrderSupplier')}
          keyword={keyword}
          onKeyword={setKeyword}
          query={orders}
          empty={t('details.purchaseOperation.empty.noReturnableOrders')}
        >
          {(row, index) => {
            const id = positiveId(row);
            return (
              <PurchaseOrderPickCard
                key={`${id}-${index}`}
                record={row}
                active={id !== undefined && id === purchaseOrderId}
                onPress={() => {
                  setPurchaseOrderId(id);
                  form.change({ items: id === purchaseOrderId ? items : [] });
                }}
              />
            );
          }}
        </CandidateSearch>
      ) : (
        <NoPermissionState description={t('details.purchaseOperation.permission.viewReturnOrders')} />
      )}

      <AfterLists lists={[orders]}>
        <SurfaceCard>
          <SectionHeader title={t('details.purchaseOperation.section.returnInfo')} />
          <WarehouseField
            {...form.choice('warehouseId')}
            label={t('details.purchase.field.returnWarehouse')}
            required
            list={warehouses}
          />
          <UnderlineTabs
            options={purchaseReturnTypes.map((type) => ({
              value: type,
              label: t(`details.purchase.returnType.${type}`),
            }))}
            value={form.values.returnType}
            onChange={(returnType) => form.change({ returnType })}
          />
          <TextField
            {...form.field('returnTime')}
            label={t('details.purchase.field.returnTime')}
            optional
            placeholder="YYYY-MM-DD HH:mm:ss"
          />
          <TextField
            {...form.field('remark')}
            label={t('details.field.remark')}
            optional
            multiline
            placeholder={t('details.purchaseOperation.placeholder.operationRemark')}
          />
        </SurfaceCard>

        <SectionHeader ref={orderLines} title={t('details.purchaseOperation.section.selectReturnItems')} />
        {purchaseOrderId === undefined ? (
          <EmptyState description={t('details.purchaseOperation.empty.chooseReceivedOrderFirst')} />
        ) : (
          <QueryState {...loadStateOf(chosen)}>
            <OrderToReturn order={order} items={items} changeItems={changeItems} />
          </QueryState>
        )}
      </AfterLists>
    </DocumentForm>
  );
}

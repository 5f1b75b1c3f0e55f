import { warehouseApi } from '@/frame/api/warehouse/calls';
import type { BeginningInventoryRecord, InventoryBalanceRecord } from '@/frame/api/warehouse/inventory';
import { shelfRecords, type ShelfRecord } from '@/frame/api/warehouse/locations';
import type {
  StockDocumentKind,
  StockDocumentRecord,
  WarehouseOperationKind,
} from '@/frame/api/warehouse/stockDocuments';
import type { WarehouseRecord } from '@/frame/api/warehouse/warehouses';
import { Permissions } from '@/frame/permissions';
import type { RequestParams } from '@/frame/restClient';
import type { PagedResult } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import type { MessageKey } from '@/i18n/messages';
import { InventoryCard } from '../../warehouse/InventoryCard';
import { InventoryScanEntry } from '../../warehouse/InventoryScanEntry';
import { PickingLists } from '../../warehouse/picking/PickingLists';
import { StockDocumentCard } from '../../warehouse/StockDocumentCard';
import { stockDocumentKinds } from '../../warehouse/stockDocumentKinds';
import { stockForms } from '../../warehouse/stockForms/stockForms';
import { BeginningInventoryCard, ShelfCard } from '../../warehouse/StoredProductCards';
import { WarehouseCard } from '../../warehouse/WarehouseCard';
import type { ListTask, ModuleRows } from '../moduleTask';
import { QuickActions } from '../QuickActions';
import { deliveryTasks } from './delivery';

type DocumentName = Exclude<StockDocumentKind, 'cost-adjustment'> | 'costAdjustment';
type TextName = DocumentName | 'inventory' | 'beginning' | 'shelves' | 'picking' | 'warehouse';

const textsOf = <Name extends TextName>(name: Name) =>
  ({
    tab: `operations.warehouse.tab.${name}`,
    title: `operations.warehouse.tab.${name}`,
    description: `operations.taskDescription.warehouse.${name}`,
  }) as const;

const inventory: ListTask<InventoryBalanceRecord> = {
  ...textsOf('inventory'),
  view: Permissions.warehouseInventoryView,
  empty: 'operations.empty.warehouse.inventory',
  request: ({ keyword }, paging) => warehouseApi.inventory({ ...paging, keyword: keyword.trim() }),
  keyOf: (record) => record.id,
  beforeRows: <InventoryScanEntry />,
  card: (record) => <InventoryCard record={record} />,
};

const beginning: ListTask<BeginningInventoryRecord> = {
  ...textsOf('beginning'),
  view: Permissions.warehouseBeginningView,
  empty: 'operations.empty.warehouse.beginning',
  request: ({ keyword }, paging) => warehouseApi.beginningInventory({ ...paging, keyword: keyword.trim() }),
  keyOf: (record) => record.id,
  card: (record) => <BeginningInventoryCard record={record} />,
};

const shelves: ListTask<ShelfRecord> = {
  ...textsOf('shelves'),
  view: Permissions.warehouseShelvesView,
  empty: 'operations.empty.warehouse.shelves',
  request: ({ keyword }, paging) => shelfRecords({ ...paging, keyword: keyword.trim() }),
  keyOf: (record) => record.id,
  card: (record) => <ShelfCard record={record} />,
};

const warehouses: ListTask<WarehouseRecord> = {
  ...textsOf('warehouse'),
  view: Permissions.warehouseView,
  empty: 'operations.empty.warehouse.warehouse',
  request: ({ keyword }, paging) => warehouseApi.warehouses({ ...paging, keyword: keyword.trim() }),
  keyOf: (record) => record.id,
  card: (record) => <WarehouseCard record={record} />,
};

const documents = (
  kind: StockDocumentKind,
  list: (params: RequestParams) => Promise<PagedResult<StockDocumentRecord>>,
  empty: MessageKey,
): ListTask<StockDocumentRecord> => ({
  ...textsOf(kind === 'cost-adjustment' ? 'costAdjustment' : kind),
  view: stockDocumentKinds[kind].view,
  empty,
  request: ({ keyword }, paging) => list({ ...paging, keyword: keyword.trim() }),
  keyOf: (record) => record.id,
  card: (record) => <StockDocumentCard listed={kind} record={record} />,
});

export const warehouse: ModuleRows<'warehouse'> = {
  tasks: {
    ...deliveryTasks,
    inventory,
    beginning,
    shelves,
    picking: { ...textsOf('picking'), view: Permissions.warehousePickingView, Content: PickingLists },
    shipment: documents(
      'shipment',
      (params) => warehouseApi.shipments({ ...params, orderScope: 'waiting_outbound' }),
      'operations.empty.warehouse.shipment',
    ),
    document: documents('document', warehouseApi.stockDocuments, 'operations.empty.warehouse.document'),
    inbound: documents('inbound', warehouseApi.inbound, 'operations.empty.warehouse.pending'),
    outbound: documents('outbound', warehouseApi.outbound, 'operations.empty.warehouse.pending'),
    check: documents('check', warehouseApi.stockCheck, 'operations.empty.warehouse.check'),
    transfer: documents('transfer', warehouseApi.transfers, 'operations.empty.warehouse.transfer'),
    breakage: documents('breakage', warehouseApi.breakage, 'operations.empty.warehouse.breakage'),
    'cost-adjustment': documents(
      'cost-adjustment',
      warehouseApi.costAdjustments,
      'operations.empty.warehouse.costAdjustment',
    ),
    warehouse: warehouses,
  },
  Top: StockOperations,
};

/**
 * Buttons for the documents that people enter on the spot: above each list, and also for accounts that may see none.
 */
function StockOperations() {
  const { t } = useI18n();
  return (
    <QuickActions
      title={t('operations.warehouse.action.title')}
      description={t('operations.warehouse.action.description')}
      actions={(Object.keys(stockForms) as WarehouseOperationKind[]).map((kind) => {
        const { name, Icon, create } = stockForms[kind];
        return {
          Icon,
          right: create,
          label: t(`operations.warehouse.action.${name}`),
          description: t(`operations.warehouse.action.${name}Description`),
          href: { pathname: '/(app)/business/warehouse/action/[kind]', params: { kind } },
        };
      })}
    />
  );
}

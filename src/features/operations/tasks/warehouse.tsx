import ArrowDownToLine from 'lucide/dist/esm/icons/arrow-down-to-line.mjs';
import ArrowLeftRight from 'lucide/dist/esm/icons/arrow-left-right.mjs';
import ArrowUpFromLine from 'lucide/dist/esm/icons/arrow-up-from-line.mjs';
import ClipboardCheck from 'lucide/dist/esm/icons/clipboard-check.mjs';
import TrendingUp from 'lucide/dist/esm/icons/trending-up.mjs';
import TriangleExclamationPoint from 'lucide/dist/esm/icons/triangle-exclamation-point.mjs';
import { warehouseApi } from '@/frame/api/warehouse/calls';
import type { BeginningInventoryRecord, InventoryBalanceRecord } from '@/frame/api/warehouse/inventory';
import { shelfRecords, type ShelfRecord } from '@/frame/api/warehouse/locations';
import type {
  StockDocumentKind,
  StockDocumentRecord,
  WarehouseOperationKind,
} from '@/frame/api/warehouse/stockDocuments';
import type { WarehouseRecord } from '@/frame/api/warehouse/warehouses';
import { Permissions, type PermissionCode } from '@/frame/permissions';
import type { RequestParams } from '@/frame/restClient';
import type { PagedResult } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import type { MessageKey } from '@/i18n/messages';
import type { IconShape } from '@/ui/IconDrawing';
import { InventoryCard } from '../../warehouse/InventoryCard';
import { InventoryScanEntry } from '../../warehouse/InventoryScanEntry';
import { PickingLists } from '../../warehouse/picking/PickingLists';
import { StockDocumentCard } from '../../warehouse/StockDocumentCard';
import { stockDocumentKinds } from '../../warehouse/stockDocumentKinds';
import { BeginningInventoryCard, ShelfCard } from '../../warehouse/StoredProductCards';
import { WarehouseCard } from '../../warehouse/WarehouseCard';
import type { ListTask, ModuleRows } from '../moduleTask';
import { QuickActions } from '../QuickActions';
import { deliveryTasks } from './delivery';

type OperationName = Exclude<WarehouseOperationKind, 'cost-adjustment'> | 'costAdjustment';
type TextName =
  OperationName | 'shipment' | 'document' | 'inventory' | 'beginning' | 'shelves' | 'picking' | 'warehouse';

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

type Documents = {
  list: (params: RequestParams) => Promise<PagedResult<StockDocumentRecord>>;
  empty: MessageKey;
};

/** The documents of one kind; `name` is that of their texts. */
const documents = (
  kind: StockDocumentKind,
  name: OperationName | 'shipment' | 'document',
  { list, empty }: Documents,
): ListTask<StockDocumentRecord> => ({
  ...textsOf(name),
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
    shipment: documents('shipment', 'shipment', {
      list: (params) => warehouseApi.shipments({ ...params, orderScope: 'waiting_outbound' }),
      empty: 'operations.empty.warehouse.shipment',
    }),
    document: documents('document', 'document', {
      list: warehouseApi.stockDocuments,
      empty: 'operations.empty.warehouse.document',
    }),
    inbound: documents('inbound', 'inbound', {
      list: warehouseApi.inbound,
      empty: 'operations.empty.warehouse.pending',
    }),
    outbound: documents('outbound', 'outbound', {
      list: warehouseApi.outbound,
      empty: 'operations.empty.warehouse.pending',
    }),
    check: documents('check', 'check', {
      list: warehouseApi.stockCheck,
      empty: 'operations.empty.warehouse.check',
    }),
    transfer: documents('transfer', 'transfer', {
      list: warehouseApi.transfers,
      empty: 'operations.empty.warehouse.transfer',
    }),
    breakage: documents('breakage', 'breakage', {
      list: warehouseApi.breakage,
      empty: 'operations.empty.warehouse.breakage',
    }),
    'cost-adjustment': documents('cost-adjustment', 'costAdjustment', {
      list: warehouseApi.costAdjustments,
      empty: 'operations.empty.warehouse.costAdjustment',
    }),
    warehouse: warehouses,
  },
  Top: StockOperations,
};

/** What one enters by hand on the spot, over each list and also for those who may see none. */
function StockOperations() {
  const { t } = useI18n();
  const operation = (kind: WarehouseOperationKind, name: OperationName, Icon: IconShape, right: PermissionCode) => ({
    Icon,
    right,
    label: t(`operations.warehouse.action.${name}`),
    description: t(`operations.warehouse.action.${name}Description`),
    href: { pathname: '/(app)/business/warehouse/action/[kind]' as const, params: { kind } },
  });
  return (
    <QuickActions
      title={t('operations.warehouse.action.title')}
      description={t('operations.warehouse.action.description')}
      actions={[
        operation('inbound', 'inbound', ArrowDownToLine, Permissions.stockInboundCreate),
        operation('outbound', 'outbound', ArrowUpFromLine, Permissions.stockOutboundCreate),
        operation('check', 'check', ClipboardCheck, Permissions.stockCheckCreate),
        operation('transfer', 'transfer', ArrowLeftRight, Permissions.stockTransferCreate),
        operation('breakage', 'breakage', TriangleExclamationPoint, Permissions.stockBreakageCreate),
        operation('cost-adjustment', 'costAdjustment', TrendingUp, Permissions.costAdjustmentCreate),
      ]}
    />
  );
}

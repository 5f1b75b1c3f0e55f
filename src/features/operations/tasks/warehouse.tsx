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
import { whenBuilt } from '@/frame/routes';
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
import type { ListTask, ModuleRows, TaskFilter } from '../moduleTask';
import { QuickActions } from '../QuickActions';
import { deliveryTasks } from './delivery';

type Paging = { page: number; pageSize: number };
const searched = ({ keyword }: TaskFilter, paging: Paging) => ({ ...paging, keyword: keyword.trim() });

const inventory: ListTask<InventoryBalanceRecord> = {
  view: Permissions.warehouseInventoryView,
  tab: 'operations.warehouse.tab.inventory',
  title: 'operations.warehouse.tab.inventory',
  description: 'operations.taskDescription.warehouse.inventory',
  empty: 'operations.empty.warehouse.inventory',
  request: (filter, paging) => warehouseApi.inventory(searched(filter, paging)),
  keyOf: (record) => record.id,
  beforeRows: <InventoryScanEntry />,
  card: (record) => <InventoryCard record={record} />,
};

const beginning: ListTask<BeginningInventoryRecord> = {
  view: Permissions.warehouseBeginningView,
  tab: 'operations.warehouse.tab.beginning',
  title: 'operations.warehouse.tab.beginning',
  description: 'operations.taskDescription.warehouse.beginning',
  empty: 'operations.empty.warehouse.beginning',
  request: (filter, paging) => warehouseApi.beginningInventory(searched(filter, paging)),
  keyOf: (record) => record.id,
  card: (record) => <BeginningInventoryCard record={record} />,
};

const shelves: ListTask<ShelfRecord> = {
  view: Permissions.warehouseShelvesView,
  tab: 'operations.warehouse.tab.shelves',
  title: 'operations.warehouse.tab.shelves',
  description: 'operations.taskDescription.warehouse.shelves',
  empty: 'operations.empty.warehouse.shelves',
  request: (filter, paging) => shelfRecords(searched(filter, paging)),
  keyOf: (record) => record.id,
  card: (record) => <ShelfCard record={record} />,
};

const warehouses: ListTask<WarehouseRecord> = {
  view: Permissions.warehouseView,
  tab: 'operations.warehouse.tab.warehouse',
  title: 'operations.warehouse.tab.warehouse',
  description: 'operations.taskDescription.warehouse.warehouse',
  empty: 'operations.empty.warehouse.warehouse',
  request: (filter, paging) => warehouseApi.warehouses(searched(filter, paging)),
  keyOf: (record) => record.id,
  card: (record) => <WarehouseCard record={record} />,
};

type Documents = (params: RequestParams) => Promise<PagedResult<StockDocumentRecord>>;
type OperationName = Exclude<WarehouseOperationKind, 'cost-adjustment'> | 'costAdjustment';

/** The documents of one kind; `name` is that of their texts. */
const documents = (
  kind: StockDocumentKind,
  name: OperationName | 'shipment' | 'document',
  list: Documents,
  empty: MessageKey,
): ListTask<StockDocumentRecord> => ({
  view: stockDocumentKinds[kind].view,
  tab: `operations.warehouse.tab.${name}`,
  title: `operations.warehouse.tab.${name}`,
  description: `operations.taskDescription.warehouse.${name}`,
  empty,
  request: (filter, paging) => list(searched(filter, paging)),
  keyOf: (record) => record.id,
  card: (record) => <StockDocumentCard listed={kind} record={record} />,
});

export const warehouse: ModuleRows<'warehouse'> = {
  tasks: {
    ...deliveryTasks,
    inventory,
    beginning,
    shelves,
    picking: {
      view: Permissions.warehousePickingView,
      tab: 'operations.warehouse.tab.picking',
      title: 'operations.warehouse.tab.picking',
      description: 'operations.taskDescription.warehouse.picking',
      Content: PickingLists,
    },
    shipment: documents(
      'shipment',
      'shipment',
      (params) => warehouseApi.shipments({ ...params, orderScope: 'waiting_outbound' }),
      'operations.empty.warehouse.shipment',
    ),
    document: documents('document', 'document', warehouseApi.stockDocuments, 'operations.empty.warehouse.document'),
    inbound: documents('inbound', 'inbound', warehouseApi.inbound, 'operations.empty.warehouse.pending'),
    outbound: documents('outbound', 'outbound', warehouseApi.outbound, 'operations.empty.warehouse.pending'),
    check: documents('check', 'check', warehouseApi.stockCheck, 'operations.empty.warehouse.check'),
    transfer: documents('transfer', 'transfer', warehouseApi.transfers, 'operations.empty.warehouse.transfer'),
    breakage: documents('breakage', 'breakage', warehouseApi.breakage, 'operations.empty.warehouse.breakage'),
    'cost-adjustment': documents(
      'cost-adjustment',
      'costAdjustment',
      warehouseApi.costAdjustments,
      'operations.empty.warehouse.costAdjustment',
    ),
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
    href: whenBuilt('/(app)/business/warehouse/action/[kind]', { kind }),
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

import { queryOptions } from '@tanstack/react-query';
import type { MapPlace } from '@/platform/mapPlace';
import { firstPresent } from '../../firstPresent';
import { display, type PagedResult } from '../../values';
import { keysOf } from '../areas';
import type { Amount, Id, Text } from '../fields';
import { warehouseApi } from './calls';
import type { StockDocumentLine } from './stockDocuments';

const actionFlags = {
  load: 'canLoad',
  arrive: 'canArrive',
  sign: 'canSign',
  'partial-sign': 'canPartialSign',
  reject: 'canReject',
  exception: 'canException',
  cod: 'canCollectCod',
  'submit-receipt': 'canSubmitReceipt',
} as const;

/** What a driver does with a task on the way. */
export type DeliveryAction = keyof typeof actionFlags | 'complete';

/** What the office changes of a task. */
export type DeliveryDispatchMode = 'driver' | 'vehicle' | 'route' | 'fee';

type Position = { latitude?: Amount; longitude?: Amount };

/** One order on its way to the customer. */
export type DeliveryTaskRecord = Position & {
  id?: Id;
  deliveryNo?: Text;
  taskNo?: Text;
  orderNo?: Text;
  /** "pending", "delivering", "completed", "abnormal" or "cancelled". */
  status?: Text;
  statusText?: Text;
  stockStatus?: Text;
  stockStatusText?: Text;
  /** What the server lets the driver do now. */
  actionState?: { [Flag in (typeof actionFlags)[keyof typeof actionFlags]]?: boolean | null } | null;
  customerName?: Text;
  receiverName?: Text;
  contactName?: Text;
  deliveryAddress?: Text;
  receiverAddress?: Text;
  address?: Text;
  receiverLatitude?: Amount;
  receiverLongitude?: Amount;
  deliveryLatitude?: Amount;
  deliveryLongitude?: Amount;
  customerLatitude?: Amount;
  customerLongitude?: Amount;
  customerPoint?: Position | null;
  customer?: (Position & { receiverLatitude?: Amount; receiverLongitude?: Amount }) | null;
  deliveryDate?: Text;
  warehouseName?: Text;
  driverId?: Id;
  driverName?: Text;
  vehicleId?: Id;
  vehicleNo?: Text;
  plateNo?: Text;
  routeId?: Id;
  routeName?: Text;
  deliveryFee?: Amount;
  /** What the driver has to collect. */
  codAmount?: Amount;
  unpaidAmount?: Amount;
  orderAmount?: Amount;
  itemCount?: Amount;
  totalQuantity?: Amount;
  remark?: Text;
  items?: PagedResult<StockDocumentLine>;
  orderItems?: PagedResult<StockDocumentLine>;
  details?: PagedResult<StockDocumentLine>;
  orders?: PagedResult<StockDocumentLine>;
};

/** One step on the way, with its evidence. Which fields a step has differs; a completion takes only the remark. */
export type DeliveryActionRequest = {
  occurredAt?: string;
  latitude?: number;
  longitude?: number;
  proofImages?: string[];
  remark?: string;
  reason?: string;
  amount?: number;
  payChannel?: string;
};

export type DeliveryDispatchRequest = {
  driverId?: number;
  vehicleId?: number;
  routeId?: number;
  deliveryFee?: number;
  remark?: string;
};

/** A driver reads his deliveries in the morning, and needs them at the last customer, on a road without a network. */
export const keptForTheDay = { gcTime: 16 * 60 * 60_000 };

/** The beginning of the cache keys of all lists of delivery tasks. */
export const deliveryTaskLists = ['warehouse', 'delivery'];

export const deliveryTaskDetail = (id: number) =>
  queryOptions({
    ...keptForTheDay,
    queryKey: ['warehouse', 'delivery-task-detail', id],
    queryFn: () => warehouseApi.deliveryTaskDetail(id),
  });

/** The server's word decides, also on a finished task; without it only a task on its way can be loaded or go wrong. */
export function isDeliveryActionEnabled(task: DeliveryTaskRecord, action: Exclude<DeliveryAction, 'complete'>) {
  const verdict = task.actionState?.[actionFlags[action]];
  if (typeof verdict === 'boolean') return verdict;
  return (action === 'load' || action === 'exception') && (task.status === 'pending' || task.status === 'delivering');
}

/** Where a task goes to; nowhere without an address. */
export function deliveryNavigationTarget(task: DeliveryTaskRecord): MapPlace | undefined {
  const address = trimmed(firstPresent(task, 'deliveryAddress', 'receiverAddress', 'address'));
  if (!address) return undefined;
  const { customerPoint, customer } = task;
  const point = [
    [task.receiverLatitude, task.receiverLongitude],
    [task.deliveryLatitude, task.deliveryLongitude],
    [task.customerLatitude, task.customerLongitude],
    [task.latitude, task.longitude],
    [customerPoint?.latitude, customerPoint?.longitude],
    [customer?.receiverLatitude, customer?.receiverLongitude],
    [customer?.latitude, customer?.longitude],
  ]
    .map(([latitude, longitude]) => ({ latitude: Number(latitude), longitude: Number(longitude) }))
    .find(({ latitude, longitude }) => isEntered(latitude) && isEntered(longitude));
  return {
    address,
    label: trimmed(firstPresent(task, 'customerName', 'receiverName', 'contactName')) || address,
    point,
  };
}

const trimmed = (text?: Text) => display(text, '').trim();

/** 0 is what the server sends for a position that nobody has entered. */
const isEntered = (degrees: number) => Number.isFinite(degrees) && degrees !== 0;

/** A delivery carries its order on, and brings money. */
export const outdatedByDelivery = keysOf('warehouse', 'orders', 'finance', 'workbench', 'alarms');

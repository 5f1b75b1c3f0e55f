import type { Href } from 'expo-router';
import type { OrderRecord } from '@/frame/api/orders/orders';
import type {
  DeliveryResourceRecord,
  OrderOutboundReply,
  OrderOutboundRequest,
  WarehouseRecord,
} from '@/frame/api/warehouse';
import { firstPresent } from '@/frame/firstPresent';
import { whenBuilt } from '@/frame/routes';
import { asArray, display, recordIdOf, type PagedResult } from '@/frame/values';
import { recordOptions } from '@/ui/recordOptions';
import type { SelectOption } from '@/ui/SelectField';

export type OutboundDraft = {
  warehouseId?: number;
  driverId?: number;
  vehicleId?: number;
  routeId?: number;
  remark: string;
};

export function outboundDraft({ warehouseId }: OrderRecord): OutboundDraft {
  return { warehouseId: recordIdOf({ id: warehouseId }), remark: '' };
}

type Row = DeliveryResourceRecord;

const warehouseTitle = (row: WarehouseRecord) => display(firstPresent(row, 'name', 'code'));
export const driverTitle = (row: Row) => display(firstPresent(row, 'name', 'account', 'phone'));
export const vehicleTitle = (row: Row) => display(firstPresent(row, 'plateNo', 'code', 'vehicleType', 'name'));
export const routeTitle = (row: Row) => display(firstPresent(row, 'name', 'code', 'regionNames'));

/** The rows of a list that can be chosen. */
export function optionsOf(list: PagedResult<Row>, title: (row: Row) => string): SelectOption<number>[] {
  return recordOptions(asArray(list), (row) => ({
    label: title(row),
    description: display(firstPresent(row, 'code', 'phone', 'plateNo', 'regionNames'), ''),
  }));
}

export const warehouseOptions = (list: PagedResult<WarehouseRecord>) => optionsOf(list, warehouseTitle);

/** The chosen warehouse, as long as goods can leave from it. */
export function listedWarehouseId(list: PagedResult<WarehouseRecord>, draft: OutboundDraft): number | undefined {
  return warehouseOptions(list).find(({ value }) => value === draft.warehouseId)?.value;
}

export function outboundBody(orderId: number, warehouseId: number, draft: OutboundDraft): OrderOutboundRequest {
  return { ...draft, orderId, warehouseId, remark: draft.remark.trim() || undefined };
}

/** The new stock document, if the reply names it. The first of its names decides, whatever it holds. */
export function documentIdOf(reply: OrderOutboundReply): number | undefined {
  return recordIdOf({ id: firstPresent(reply ?? {}, 'id', 'documentId', 'stockDocumentId') });
}

/** Where that document can be read. */
export function documentAddress(reply: OrderOutboundReply): Href | undefined {
  const id = documentIdOf(reply);
  return id ? whenBuilt('/(app)/business/stock-document/[kind]/[id]', { kind: 'outbound', id }) : undefined;
}

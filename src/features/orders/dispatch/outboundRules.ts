import type { OrderRecord } from '@/frame/api/orders/orders';
import type { DeliveryResourceRecord } from '@/frame/api/warehouse/deliveryResources';
import type { OrderOutboundRequest } from '@/frame/api/warehouse/stockDocuments';
import { firstPresent } from '@/frame/firstPresent';
import { positiveId } from '@/frame/positiveId';
import { asArray, display, optionalText, type PagedResult } from '@/frame/values';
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
  return { warehouseId: positiveId(warehouseId), remark: '' };
}

type Row = DeliveryResourceRecord;

/** The rows of a list that can be chosen. */
export function optionsOf(list: PagedResult<Row>, label: (row: Row) => unknown): SelectOption<number>[] {
  return recordOptions(asArray(list), (row) => ({
    label: display(label(row)),
    description: display(firstPresent(row, 'code', 'phone', 'plateNo', 'regionNames'), ''),
  }));
}

export function outboundBody(orderId: number, draft: OutboundDraft): OrderOutboundRequest {
  return { ...draft, orderId, warehouseId: draft.warehouseId ?? 0, remark: optionalText(draft.remark) };
}

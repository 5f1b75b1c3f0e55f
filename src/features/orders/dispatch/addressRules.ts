import type { OrderAddressUpdate, OrderRecord } from '@/frame/api/orders/orders';
import { isUnreadable, readNumber } from '@/frame/numbers';
import { display, optionalText } from '@/frame/values';
import type { Translate } from '@/i18n/i18n';
import type { Notice } from '@/ui/dialogs';

export function addressDraft(order: OrderRecord) {
  return {
    contactName: display(order.contactName, ''),
    contactPhone: display(order.contactPhone, ''),
    deliveryDistance: display(order.deliveryDistance, '0'),
    expectedReceiveTime: display(order.expectedReceiveTime, ''),
    deliveryTimeSlot: display(order.deliveryTimeSlot, ''),
    deliveryAddress: display(order.deliveryAddress, ''),
  };
}

type AddressDraft = ReturnType<typeof addressDraft>;

export function addressProblem(draft: AddressDraft, t: Translate): Notice | undefined {
  if (!draft.deliveryAddress.trim()) {
    return {
      title: t('orders.operation.validation.addressTitle'),
      message: t('orders.operation.validation.addressDescription'),
    };
  }
  if (isUnreadable(readNumber(draft.deliveryDistance))) {
    return { title: t('common.numberUnreadable', { field: t('orders.operation.field.deliveryDistance') }) };
  }
  return undefined;
}

/** A blank text is left out, which empties the field; a blank distance is none. */
export function addressBody(draft: AddressDraft): OrderAddressUpdate {
  return {
    contactName: optionalText(draft.contactName),
    contactPhone: optionalText(draft.contactPhone),
    deliveryAddress: draft.deliveryAddress.trim(),
    deliveryDistance: readNumber(draft.deliveryDistance) ?? 0,
    deliveryTimeSlot: optionalText(draft.deliveryTimeSlot),
    expectedReceiveTime: optionalText(draft.expectedReceiveTime),
  };
}

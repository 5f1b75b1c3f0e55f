import type { Id, Text } from '../fields';

export type CustomerRecord = {
  id?: Id;
  name?: Text;
  customerName?: Text;
  code?: Text;
  groupName?: Text;
  regionName?: Text;
  contactName?: Text;
  receiverName?: Text;
  phone?: Text;
  receiverPhone?: Text;
  address?: Text;
  receiverAddress?: Text;
  deliveryTimeSlot?: Text;
  expectedReceiveTime?: Text;
  defaultWarehouseId?: Id;
};

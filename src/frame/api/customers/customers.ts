import { queryOptions } from '@tanstack/react-query';
import { keysOf } from '../areas';
import type { Amount, Id, Text } from '../fields';
import { customerApi } from './calls';

/** A customer, or somebody who applies to become one. */
export type CustomerRecord = {
  id?: Id;
  customerId?: Id;
  name?: Text;
  customerName?: Text;
  shortName?: Text;
  code?: Text;
  customerCode?: Text;
  status?: Text;
  statusText?: Text;
  auditStatus?: Text;
  auditStatusText?: Text;
  groupName?: Text;
  groupCode?: Text;
  regionName?: Text;
  contactName?: Text;
  receiverName?: Text;
  phone?: Text;
  contactPhone?: Text;
  receiverPhone?: Text;
  address?: Text;
  receiverAddress?: Text;
  deliveryTimeSlot?: Text;
  expectedReceiveTime?: Text;
  defaultWarehouseId?: Id;
  defaultWarehouseName?: Text;
  warehouseName?: Text;
  paymentMethodCode?: Text;
  paymentMethodName?: Text;
  creditLimit?: Amount;
  creditDays?: Amount;
  traceCodeImageUrl?: Text;
  remark?: Text;
};

const details = { customer: customerApi.detail, pending: customerApi.pendingDetail };

/** A customer, or an application that waits for a decision. */
export const customerDetail = (kind: keyof typeof details, id: number) =>
  queryOptions({ queryKey: ['customers', 'detail', kind, id], queryFn: () => details[kind](id) });

/** A customer with its feedback. */
export const outdatedByCustomer = keysOf('customers', 'orders', 'finance', 'choices', 'workbench');

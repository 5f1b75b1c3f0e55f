import { recordFromList } from '../../findPagedRecordById';
import type { Amount, Id, Text } from '../fields';
import { purchaseApi } from './calls';

/** A supplier's new price that somebody has to accept. */
export type PriceAuditRecord = {
  id?: Id;
  productName?: Text;
  skuCode?: Text;
  skuName?: Text;
  supplierName?: Text;
  buyerName?: Text;
  status?: Text;
  statusText?: Text;
  auditStatusText?: Text;
  pendingPrice?: Amount;
  originalPrice?: Amount;
  oldPrice?: Amount;
  createdAt?: Text;
  purchaseDate?: Text;
  updatedAt?: Text;
  plannedQuantity?: Amount;
  purchaseQuantity?: Amount;
  remark?: Text;
  rejectReason?: Text;
};

/** Looked for among all of them, so that it is found after the decision, too. */
export const priceAudit = (id: number) =>
  recordFromList(['purchase', 'price-audit-detail'], purchaseApi.priceAudits, id);

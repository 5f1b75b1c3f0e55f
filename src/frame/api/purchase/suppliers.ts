import { queryOptions } from '@tanstack/react-query';
import { allActive } from '../../allActive';
import { firstPresent } from '../../firstPresent';
import { positiveId } from '../../positiveId';
import { asArray, type PagedResult } from '../../values';
import { keysOf } from '../areas';
import type { Amount, Id, Text } from '../fields';
import type { PurchaseBuyerRecord } from './buyers';
import { purchaseApi } from './calls';

export type SupplierRecord = {
  id?: Id;
  code?: Text;
  name?: Text;
  supplierName?: Text;
  categoryId?: Id;
  categoryName?: Text;
  contactName?: Text;
  phone?: Text;
  address?: Text;
  creditCode?: Text;
  paymentCycleDays?: Amount;
  qualificationObjectKey?: Text;
  qualificationUrl?: Text;
  /** "active" or "inactive". */
  status?: Text;
  remark?: Text;
  /** Who purchases from the supplier, the first one first. */
  buyerIds?: PagedResult<Id>;
  purchaseBuyerIds?: PagedResult<Id>;
};

export type SupplierCategoryRecord = { id?: Id; name?: Text; code?: Text };

export type SupplierSaveBody = {
  address: string | undefined;
  categoryId: number | undefined;
  code: string | undefined;
  contactName: string;
  creditCode: string | undefined;
  name: string;
  paymentCycleDays: number;
  phone: string;
  qualificationObjectKey: string | undefined;
  qualificationUrl: string | undefined;
  remark: string | undefined;
  status: 'active' | 'inactive';
};

export const supplierDetail = (id: number) =>
  queryOptions({ queryKey: ['purchase', 'supplier-detail', id], queryFn: () => purchaseApi.supplierDetail(id) });

export const supplierCategories = queryOptions({
  queryKey: ['purchase', 'supplier-categories'],
  queryFn: purchaseApi.supplierCategories,
});

/** Those that can be purchased from. */
export const activeSuppliers = queryOptions({
  queryKey: ['choices', 'suppliers'],
  queryFn: ({ signal }) => allActive(purchaseApi.suppliers, signal),
});

/** Who purchases from a supplier as long as nobody says otherwise: the first of its buyers who still does. */
export function supplierBuyer(supplier: SupplierRecord, buyers: PurchaseBuyerRecord[]): number | undefined {
  const active = buyers.map(positiveId);
  return asArray(firstPresent(supplier, 'buyerIds', 'purchaseBuyerIds'))
    .map(positiveId)
    .find((id) => id && active.includes(id));
}

export const outdatedBySupplier = keysOf('purchase', 'choices');

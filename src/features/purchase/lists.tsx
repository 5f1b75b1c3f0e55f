import { purchaseApi } from '@/frame/api/purchase/calls';
import type { PurchaseInquiryRecord } from '@/frame/api/purchase/inquiries';
import type { SupplierRecord } from '@/frame/api/purchase/suppliers';
import { firstPresent } from '@/frame/firstPresent';
import { Permissions } from '@/frame/permissions';
import type { ListDefinition } from '@/ui/WorkList';
import { InquiryCard, SupplierCard } from './SupplyCards';

/** Each of these lists stands among purchasing's others, and on a page of its own, with a different title. */
type UnnamedList<Row extends object> = Omit<ListDefinition<Row, { keyword: string; page: number }>, 'title' | 'empty'>;

export const inquiryList: UnnamedList<PurchaseInquiryRecord> = {
  view: Permissions.purchaseInquiryView,
  request: ({ keyword }, paging) => purchaseApi.inquiries({ ...paging, keyword: keyword.trim() }),
  keyOf: (record) => firstPresent(record, 'skuId', 'id'),
  card: (record) => <InquiryCard record={record} />,
};

export const supplierList: UnnamedList<SupplierRecord> = {
  view: Permissions.supplierView,
  request: ({ keyword }, paging) => purchaseApi.suppliers({ ...paging, keyword: keyword.trim() }),
  keyOf: (record) => record.id,
  card: (record) => <SupplierCard record={record} />,
};

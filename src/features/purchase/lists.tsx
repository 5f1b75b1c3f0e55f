import { purchaseApi } from '@/frame/api/purchase/calls';
import type { PurchaseInquiryRecord } from '@/frame/api/purchase/inquiries';
import type { SupplierRecord } from '@/frame/api/purchase/suppliers';
import { firstPresent } from '@/frame/firstPresent';
import { Permissions } from '@/frame/permissions';
import type { ListDefinition } from '@/ui/WorkList';
import { InquiryCard, SupplierCard } from './SupplyCards';

type Filter = { keyword: string; page: number };

// Each stands among purchasing's other lists, and on a page of its own.

export const inquiryList: ListDefinition<PurchaseInquiryRecord, Filter> = {
  view: Permissions.purchaseInquiryView,
  title: 'operations.purchase.title.inquiry',
  empty: 'operations.empty.purchase.inquiry',
  request: ({ keyword }, paging) => purchaseApi.inquiries({ ...paging, keyword: keyword.trim() }),
  keyOf: (record) => firstPresent(record, 'skuId', 'id'),
  card: (record) => <InquiryCard record={record} />,
};

export const supplierList: ListDefinition<SupplierRecord, Filter> = {
  view: Permissions.supplierView,
  title: 'operations.purchase.title.supplier',
  empty: 'operations.empty.purchase.supplier',
  request: ({ keyword }, paging) => purchaseApi.suppliers({ ...paging, keyword: keyword.trim() }),
  keyOf: (record) => record.id,
  card: (record) => <SupplierCard record={record} />,
};

import type { PurchaseBuyerRecord } from '@/frame/api/purchase/buyers';
import type { SupplierRecord } from '@/frame/api/purchase/suppliers';
import { firstPresent } from '@/frame/firstPresent';
import { display } from '@/frame/values';
import { recordOptions } from '@/ui/recordOptions';

export const supplierOptions = (suppliers: readonly SupplierRecord[]) =>
  recordOptions(suppliers, (row) => ({
    label: display(firstPresent(row, 'name', 'supplierName', 'code')),
    description: display(firstPresent(row, 'code', 'contactName', 'phone'), ''),
  }));

export const buyerOptions = (buyers: readonly PurchaseBuyerRecord[]) =>
  recordOptions(buyers, (row) => ({
    label: display(firstPresent(row, 'name', 'nickname', 'account')),
    description: display(firstPresent(row, 'account', 'phone', 'code'), ''),
  }));

import { queryOptions } from '@tanstack/react-query';
import { positiveId } from '../../positiveId';
import { asArray } from '../../values';
import type { Amount, Id, Text } from '../fields';
import { purchaseApi } from './calls';

/** What an SKU costs at present, by the latest inquiries. */
export type PurchaseInquiryRecord = {
  id?: Id;
  skuId?: Id;
  productName?: Text;
  skuName?: Text;
  skuCode?: Text;
  lastInquiryAt?: Text;
  marketInquiryPrice?: Amount;
  supplierQuotePrice?: Amount;
};

/** One price that somebody asked for. */
export type InquiryPriceRecord = { id?: Id; supplierName?: Text; sourceName?: Text; quotedAt?: Text; price?: Amount };

/** One price that was paid. */
export type PurchasePriceRecord = {
  id?: Id;
  purchaseNo?: Text;
  supplierName?: Text;
  purchaseTime?: Text;
  unitPrice?: Amount;
};

/** A price that a supplier quoted, or that a buyer found on the market. */
export type PurchaseInquiryRequest = { skuId: number; price: number; remark?: string } & (
  { inquirySource: 'supplier'; supplierId: number } | { inquirySource: 'market' }
);

/** What one SKU costs at present; `null` where the server doesn't know it. */
export const inquirySummary = (skuId: number) =>
  queryOptions({
    queryKey: ['purchase', 'inquiry-summary', skuId],
    queryFn: async () => {
      const found = asArray(await purchaseApi.inquiries({ page: 1, pageSize: 50, skuId }));
      return found.find((row) => positiveId(row.skuId) === skuId) ?? null;
    },
  });

/** The SKUs that a price can be recorded for. */
export const inquiryProducts = (keyword: string) =>
  queryOptions({
    queryKey: ['purchase', 'inquiry-products', keyword],
    queryFn: () => purchaseApi.inquiries({ keyword: keyword.trim(), page: 1, pageSize: 30 }),
  });

const recently = (page: number) => ({ days: 30, page, pageSize: 20 });

export const recentInquiries = (skuId: number, page: number) =>
  queryOptions({
    queryKey: ['purchase', 'inquiry-details', skuId, page],
    queryFn: () => purchaseApi.inquiryDetails(skuId, recently(page)),
  });

export const recentPurchasePrices = (skuId: number, page: number) =>
  queryOptions({
    queryKey: ['purchase', 'inquiry-price-details', skuId, page],
    queryFn: () => purchaseApi.inquiryPurchasePriceDetails(skuId, recently(page)),
  });

import type { Amount, Id, Text } from '../fields';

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

/** A price that a supplier quoted, or that a buyer found on the market. */
export type PurchaseInquiryRequest = { skuId: number; price: number; remark?: string } & (
  { inquirySource: 'supplier'; supplierId: number } | { inquirySource: 'market' }
);

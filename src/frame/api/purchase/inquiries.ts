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

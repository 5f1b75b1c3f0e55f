import { queryOptions } from '@tanstack/react-query';
import type { Amount, Id, Text } from '../fields';
import { financeApi } from './calls';

/** What a customer has with the company, and what it owes. */
export type CustomerCapitalRecord = {
  customerId?: Id;
  customerName?: Text;
  name?: Text;
  customerCode?: Text;
  code?: Text;
  phone?: Text;
  customerPhone?: Text;
  balance?: Amount;
  balanceAmount?: Amount;
  debtAmount?: Amount;
  creditLimit?: Amount;
  debtDays?: Amount;
  /** Paid to the driver, who hasn't handed it in. */
  unsettledCodAmount?: Amount;
};

/** It may come in one piece, or as the customer and its wallet. */
export type CustomerWalletReply = CustomerCapitalRecord & {
  customer?: CustomerCapitalRecord | null;
  wallet?: CustomerCapitalRecord | null;
};

export type CustomerCapitalTradeRecord = {
  id?: Id;
  type?: Text;
  typeName?: Text;
  typeText?: Text;
  createdAt?: Text;
  tradeTime?: Text;
  amount?: Amount;
  status?: Text;
  statusName?: Text;
  remark?: Text;
};

/** Money that is put onto a customer's balance or taken off it. */
export type CapitalAdjustment = { amount: number; remark?: string };

/** What the wallet says goes before what the customer's record says; a null says nothing. */
const capitalOf = (reply: CustomerWalletReply): CustomerCapitalRecord => ({
  ...(reply.customer ?? reply),
  ...Object.fromEntries(Object.entries(reply.wallet ?? reply).filter(([, value]) => value !== null)),
});

export const customerWallet = (customerId: number) =>
  queryOptions({
    queryKey: ['finance', 'customer-capital-wallet', customerId],
    queryFn: async () => {
      const reply = await financeApi.customerWallet(customerId, {});
      return reply && capitalOf(reply);
    },
  });

export const customerCapitalTrades = (customerId: number, page: number) =>
  queryOptions({
    queryKey: ['finance', 'customer-capital-trades', customerId, page],
    queryFn: () => financeApi.customerTradeRecords(customerId, { page, pageSize: 20 }),
  });

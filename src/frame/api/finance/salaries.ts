import type { Amount, Id, Text } from '../fields';

/** Whose salary it is: a driver's, or that of somebody in sales. */
export type SalaryPerson = {
  driverId?: Id;
  driverName?: Text;
  driverPhone?: Text;
  salesUserId?: Id;
  salesUserName?: Text;
  salesUserPhone?: Text;
};

/** What somebody earned on one day. */
export type SalaryStatisticRecord = SalaryPerson & {
  salaryDate?: Text;
  warehouseName?: Text;
  orderCount?: Amount;
  customerCount?: Amount;
  salaryAmount?: Amount;
  /** The share in what the sold orders earned. */
  profitAmount?: Amount;
  auditStatus?: Text;
  auditStatusName?: Text;
};

/** What the company still owes somebody of their salary. */
export type SalaryWalletRecord = SalaryPerson & {
  id?: Id;
  walletBalance?: Amount;
  withdrawableAmount?: Amount;
  status?: Text;
  statusText?: Text;
};

export type SalaryTransactionRecord = SalaryPerson & {
  id?: Id;
  transactionNo?: Text;
  type?: Text;
  typeText?: Text;
  createdAt?: Text;
  amount?: Amount;
};

/*
 * Turns customers, and applications to become one, into flat records with the names and texts to
 * be shown. An application takes the same path as a customer and then has its status replaced.
 */
import type { Company } from '../company';
import type { Application, Customer } from '../data/customers';
import { paymentMethods } from '../data/orders';
import { warehouseNameOf } from '../data/warehouses';
import { appText } from '../words';

/**
 * Group and area are taken out of the customer and return as plain names; the credit code is left
 * out altogether. Warehouse and payment method stay undefined where the lookup finds none.
 */
export function customerRecord(company: Company, { group, area, creditCode, ...customer }: Customer) {
  return {
    ...customer,
    status: 'active',
    statusText: appText('operations.common.status.active'),
    groupName: group.name,
    groupCode: group.code,
    regionName: area.name,
    warehouseName: warehouseNameOf(company, customer.defaultWarehouseId),
    paymentMethodName: paymentMethods.find(({ code }) => code === customer.paymentMethodCode)?.name,
  };
}

const auditTexts = {
  pending: appText('orders.status.pendingReview'),
  approved: appText('orders.status.approved'),
  rejected: appText('orders.status.rejected'),
};

/**
 * The status has to come after the spread, because `customerRecord` calls everyone active.
 */
export const applicationRecord = (company: Company, application: Application) => ({
  ...customerRecord(company, application),
  status: application.auditStatus,
  statusText: auditTexts[application.auditStatus],
});

/** The texts in which a customer is searched for. */
export const searchedTexts = ({ name, code, contactName, phone }: Customer): string[] => [
  name,
  code,
  contactName,
  phone,
];

/*
 * Lists and shows suppliers, overwrites one from a form, and offers the categories and buyers to
 * choose from. A supplier holds its category as an object, which supplierRecord flattens to an id
 * and a name on the way out; the update goes the other way and looks the object up by its id.
 */
import { contains, equal, mapPage, pageOf } from '../../collection';
import { buyersOf } from '../../data/buyers';
import { masterDataOf } from '../../data/masterData';
import { purchaseRefusals } from '../../data/purchaseTexts';
import { suppliersOf, type Supplier } from '../../data/suppliers';
import { get, put, refuse } from '../../router';
import { supplierWith } from '../../rules/purchases';
import { numberOf, optionalText } from '../../values';
import { withValues } from '../../words';

/**
 * The category is taken out of the spread so that the nested object isn't sent along. A supplier
 * without one gets undefined for both fields.
 */
const supplierRecord = ({ category, ...supplier }: Supplier) => ({
  ...supplier,
  categoryId: category?.id,
  categoryName: category?.name,
});

export const routes = [
  get('/purchase/suppliers', 'erp:supplier:view', ({ query, company }) =>
    mapPage(
      pageOf(suppliersOf(company), query, {
        status: equal((supplier) => supplier.status),
        keyword: contains((supplier) => [supplier.name, supplier.code, supplier.contactName, supplier.phone]),
      }),
      supplierRecord,
    ),
  ),
  get('/purchase/suppliers/:id', 'erp:supplier:view', ({ params, company }) =>
    supplierRecord(supplierWith(company, params.id)),
  ),
  // What the form leaves out is emptied; the buyers aren't part of it.
  put('/purchase/suppliers/:id', 'erp:supplier:update', ({ params, body, company }) => {
    const supplier = supplierWith(company, params.id);
    const text = (name: string) => optionalText(body[name]);
    // This is called while the new values are still being gathered for Object.assign, so a missing
    // name, contact or phone refuses the update before the supplier has changed.
    const needed = (name: string) => text(name) ?? refuse('A supplier needs a name, a contact and a phone.');
    const code = text('code') ?? '';
    // Several suppliers may go without a code, but a filled one has to be unique. The supplier
    // being edited is skipped, or saving it with its own code would be refused.
    if (code && suppliersOf(company).some((other) => other !== supplier && other.code === code)) {
      refuse(withValues(purchaseRefusals.codeTaken, { code }));
    }
    // Object.assign copies undefined values too, which is what empties a field. An unknown
    // category id leaves no category, and any status but 'inactive' becomes 'active'.
    Object.assign(supplier, {
      code,
      name: needed('name'),
      contactName: needed('contactName'),
      phone: needed('phone'),
      category: masterDataOf(company).supplierCategories.find(({ id }) => id === numberOf(body.categoryId)),
      address: text('address'),
      creditCode: text('creditCode'),
      paymentCycleDays: numberOf(body.paymentCycleDays),
      qualificationObjectKey: text('qualificationObjectKey'),
      qualificationUrl: text('qualificationUrl'),
      remark: text('remark'),
      status: body.status === 'inactive' ? 'inactive' : 'active',
    } satisfies Partial<Supplier>);
  }),
  get('/purchase/supplier-categories', 'erp:supplier:view', ({ company }) =>
    masterDataOf(company).supplierCategories.filter(({ status }) => status === 1),
  ),
  get('/purchase/buyers', 'erp:purchase-buyer:view', ({ query, company }) =>
    pageOf(buyersOf(company), query, {
      status: equal((buyer) => buyer.status),
      keyword: contains((buyer) => [buyer.name, buyer.account, buyer.phone]),
    }),
  ),
];

import type { CustomerRecord } from '@/frame/api/customers/customers';
import { firstPresent } from '@/frame/firstPresent';
import { display, joinedTexts } from '@/frame/values';
import type { Translate } from '@/i18n/i18n';

export const customerName = (customer: CustomerRecord) =>
  display(firstPresent(customer, 'customerName', 'name', 'contactName'));

const codeOf = (customer: CustomerRecord) => firstPresent(customer, 'customerCode', 'code');

export const customerCodeText = (customer: CustomerRecord, t: Translate) =>
  display(codeOf(customer), t('details.customer.noCode'));

/** Tells a customer from others of a similar name. */
export const customerLine = (customer: CustomerRecord, t: Translate) =>
  joinedTexts(' · ', codeOf(customer), firstPresent(customer, 'contactName', 'phone', 'contactPhone')) ||
  t('details.customer.incomplete');

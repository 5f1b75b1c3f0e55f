import { contains, equal, mapPage, pageOf, rowWith } from '../../collection';
import type { Company } from '../../company';
import { customerTexts } from '../../data/customerTexts';
import { feedbackOf, type Feedback } from '../../data/feedback';
import { searchedTexts } from '../../records/customers';
import { get, post, refuse } from '../../router';
import { now, textOf } from '../../values';

const feedbackWith = (company: Company, id: string) => rowWith(feedbackOf(company), id);

const feedbackRecord = ({ customer, ...feedback }: Feedback) => ({
  ...feedback,
  customerId: customer.id,
  customerName: customer.name,
  contactName: customer.contactName,
  phone: customer.phone,
});

export const routes = [
  get('/customer/feedback', 'erp:customer-feedback:view', ({ query, company }) =>
    mapPage(
      pageOf(feedbackOf(company), query, {
        status: equal(({ status }) => status),
        keyword: contains(({ customer }) => searchedTexts(customer)),
      }),
      feedbackRecord,
    ),
  ),
  get('/customer/feedback/:id', 'erp:customer-feedback:view', ({ params, company }) =>
    feedbackRecord(feedbackWith(company, params.id)),
  ),
  post('/customer/feedback/:id/process', 'erp:customer-feedback:process', ({ params, body, company }) => {
    const feedback = feedbackWith(company, params.id);
    if (feedback.status === 'processed') refuse(customerTexts.processed);
    feedback.status = 'processed';
    feedback.handlerRemark = textOf(body.handlerRemark) || feedback.handlerRemark;
    feedback.processedAt = now();
  }),
  post('/customer/feedback/:id/reopen', 'erp:customer-feedback:process', ({ params, company }) => {
    const feedback = feedbackWith(company, params.id);
    if (feedback.status === 'pending') refuse(customerTexts.reopened);
    feedback.status = 'pending';
    feedback.processedAt = undefined;
  }),
];

import { queryOptions } from '@tanstack/react-query';
import type { Id, Text } from '../fields';
import { customerApi } from './calls';

/** What a customer told the company. */
export type CustomerFeedbackRecord = {
  id?: Id;
  customerId?: Id;
  customerName?: Text;
  contactName?: Text;
  phone?: Text;
  /** "order", "complaint" or "new_product"; anything else is a suggestion. */
  feedbackType?: Text;
  /** "pending" until somebody has dealt with it. */
  status?: Text;
  content?: Text;
  description?: Text;
  remark?: Text;
  handlerRemark?: Text;
  createdAt?: Text;
  processedAt?: Text;
  updatedAt?: Text;
};

export const customerFeedbackDetail = (id: number) =>
  queryOptions({ queryKey: ['customers', 'feedback-detail', id], queryFn: () => customerApi.feedbackDetail(id) });

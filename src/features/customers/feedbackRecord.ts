import type { CustomerFeedbackRecord } from '@/frame/api/customers/feedback';
import { firstPresent } from '@/frame/firstPresent';
import { display } from '@/frame/values';

/** Feedback with any other status has been dealt with. */
export const isFeedbackPending = ({ status }: CustomerFeedbackRecord) => status === 'pending';

export const feedbackContent = (record: CustomerFeedbackRecord) =>
  display(firstPresent(record, 'content', 'description', 'remark'));

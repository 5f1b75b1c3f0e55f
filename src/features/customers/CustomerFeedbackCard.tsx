/*
 * Shows a customer's feedback as a card that leads to its detail page. The head is a component of
 * its own with an optional large form, so it can also be used outside the card. Content and
 * pending state are read through feedbackRecord.
 */
import MessageSquareText from 'lucide/dist/esm/icons/message-square-text.mjs';
import RotateCcw from 'lucide/dist/esm/icons/rotate-ccw.mjs';
import type { CustomerFeedbackRecord } from '@/frame/api/customers/feedback';
import { entryOf } from '@/frame/codes';
import { firstPresent } from '@/frame/firstPresent';
import { positiveId } from '@/frame/positiveId';
import { display, formatDateTime } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { CardHead } from '@/ui/CardHead';
import { InfoLine } from '@/ui/InfoLine';
import { PressableCard } from '@/ui/PressableCard';
import { StatusBadge } from '@/ui/StatusBadge';
import { feedbackContent, isFeedbackPending } from './feedbackRecord';

/**
 * Covers the types with a label of their own; others are shown as a suggestion. The const
 * assertion keeps the values as exact message keys, which t needs.
 */
const types = {
  order: 'customers.feedback.type.order',
  complaint: 'customers.feedback.type.complaint',
  new_product: 'customers.feedback.type.newProduct',
} as const;

export function CustomerFeedbackCard({ record }: { record: CustomerFeedbackRecord }) {
  // Without a positive id the card is still drawn, but has no detail page to open.
  const id = positiveId(record);
  return (
    <PressableCard detail={id ? { pathname: '/(app)/business/customer-feedback/[id]', params: { id } } : undefined}>
      <CustomerFeedbackHead record={record} />
      <InfoLine Icon={MessageSquareText} text={feedbackContent(record)} />
      <InfoLine Icon={RotateCcw} text={display(record.handlerRemark, '')} />
    </PressableCard>
  );
}

/** Who wrote, about what and when, and whether somebody has dealt with it. */
export function CustomerFeedbackHead({ record, large }: { record: CustomerFeedbackRecord; large?: boolean }) {
  const { t } = useI18n();
  // A missing or unknown type falls back to the suggestion label.
  const type = t(entryOf(types, record.feedbackType) ?? 'customers.feedback.type.suggestion');
  // Reduces the record's status to two words for the label, while the badge also receives the raw
  // status.
  const status = isFeedbackPending(record) ? 'pending' : 'processed';
  return (
    <CardHead
      large={large}
      title={display(firstPresent(record, 'customerName', 'contactName', 'phone'))}
      lines={[`${type} · ${formatDateTime(record.createdAt)}`]}
      end={<StatusBadge status={record.status} label={t(`customers.feedback.status.${status}`)} />}
    />
  );
}

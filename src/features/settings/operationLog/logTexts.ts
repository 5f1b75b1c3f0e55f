import type { OperationLogRecord } from '@/frame/api/settings/operationLog';
import { display, formatDateTime } from '@/frame/values';

export const hasSucceeded = ({ result }: OperationLogRecord) => display(result, 'success') === 'success';

/** An empty text for the action is one, too: its code shows only where there is none. */
export const logMeta = ({ category, actionText, action, createdAt }: OperationLogRecord) =>
  [display(category), display(actionText ?? action), formatDateTime(createdAt)].join(' · ');

export const businessObject = ({ businessType, businessId }: OperationLogRecord) =>
  `${display(businessType)}${businessId !== 0 && display(businessId, '') ? ` #${businessId}` : ''}`;

const longest = 900;

/** Any JSON as a person reads it; a long one is cut, but never within a character. */
export function jsonSummary(value: unknown): string {
  if (value === undefined || value === null) return '-';
  const text = JSON.stringify(value, null, 2);
  return text.length > longest ? `${text.slice(0, longest).replace(/[\uD800-\uDBFF]$/, '')}…` : text;
}

/*
 * Describes the message settings as the server groups them and offers the one query that reads
 * them, with nothing to pass in.
 */
import { queryOptions } from '@tanstack/react-query';
import type { PagedResult } from '../../values';
import type { Amount, Flag, Text } from '../fields';
import { businessSettingApi } from './calls';

/** A message that goes out by itself when something happens. */
export type MessageTemplateRecord = {
  code?: Text;
  name?: Text;
  recipientType?: Text;
  channels?: { sms?: Flag; station?: Flag } | null;
  enabled?: Flag;
};

export type MessageTemplateGroup = { code?: Text; name?: Text; items?: PagedResult<MessageTemplateRecord> };

export type MessageSettingSummary = {
  groups?: PagedResult<MessageTemplateGroup>;
  smsQuota?: { remainingQuota?: Amount; totalQuota?: Amount; warning?: Text } | null;
} | null;

/**
 * The method is handed over uncalled and ignores the context React Query passes it.
 */
export const messageSettings = queryOptions({
  queryKey: ['settings', 'message-settings'],
  queryFn: businessSettingApi.messageSettings,
});

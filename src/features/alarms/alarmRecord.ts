/*
 * Reads alarm records whose facts may sit under different field names. Each function tries the
 * fields in a fixed order, so reordering them changes what the user sees.
 */
import type { AlarmRecord, AlarmStatus } from '@/frame/api/alarms/alarms';
import { firstPresent } from '@/frame/firstPresent';
import { positiveId } from '@/frame/positiveId';
import { joinedTexts } from '@/frame/values';

/**
 * Compared after trimming and lowercasing, so the entries must be lowercase.
 */
const processedTexts = ['1', 'completed', 'done', 'handled', 'processed'];
const pendingTexts = ['0', 'pending', 'unhandled'];

/** 1 once the alarm has been handled. The first field that says anything decides. */
export function alarmStatusOf(record: AlarmRecord): AlarmStatus {
  for (const value of [record.statusId, record.handleStatus, record.status, record.statusText]) {
    // A number decides at once, even an unknown one: status 2 gives 0, and later fields aren't
    // read.
    if (typeof value === 'number') return value === 1 ? 1 : 0;
    const text = String(value ?? '')
      .trim()
      .toLowerCase();
    // A text in neither list decides nothing: with status 'closed' and statusText 'handled', the
    // loop moves on and returns 1.
    if (processedTexts.includes(text)) return 1;
    if (pendingTexts.includes(text)) return 0;
  }
  return 0;
}

/** The id by which the alarm is opened; some can't be. */
export function alarmIdOf(record: AlarmRecord): number | undefined {
  // Zero and NaN both end as undefined: '5' gives 5, 'five' gives undefined.
  return Number(firstPresent(record, 'alarmMessageId', 'messageId') ?? positiveId(record)) || undefined;
}

/** What the card says; `undefined` where the record says nothing. */
export function alarmCardTexts(record: AlarmRecord) {
  const subtitle = joinedTexts(
    ' · ',
    record.alarmTypeText,
    record.typeText,
    record.orderNo,
    record.productCode,
    record.skuCode,
    record.customerCode,
  );
  return {
    title: firstPresent(
      record,
      'title',
      'alarmTitle',
      'productName',
      'skuName',
      'customerName',
      'warehouseName',
      'messageTitle',
    ),
    subtitle,
    quantity: firstPresent(
      record,
      'count',
      'quantity',
      'stockQuantity',
      'availableQuantity',
      'days',
      'remainingDays',
      'total',
    ),
    time: firstPresent(record, 'createdAt', 'creationTime', 'updatedAt', 'alarmTime', 'triggeredAt'),
    remark: firstPresent(record, 'remark', 'message', 'reason', 'messageContent'),
  };
}

/*
 * Draws the body of an alarm's detail page: a head with icon, title, status and message, and below
 * it a list of facts. The facts come from the fixed table of labels and record fields, so their
 * order on the page is the order of that table. Labels are translated while drawing, since the
 * table is built once, outside any component.
 */
import type { AlarmKind, AlarmRecord } from '@/frame/api/alarms/alarms';
import { firstPresent } from '@/frame/firstPresent';
import { display } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import type { MessageKey } from '@/i18n/messages';
import { AppText } from '@/ui/AppText';
import { CardHead } from '@/ui/CardHead';
import { FactsCard, type Fact } from '@/ui/FactsCard';
import { SurfaceCard } from '@/ui/SurfaceCard';
import { alarmKinds } from './alarmKinds';
import { AlarmIcon, AlarmStatusPill } from './AlarmStatus';

/** A row shows only where the alarm has a value for it. */
const rows: [label: MessageKey | 'SKU', field: keyof AlarmRecord][] = [
  ['operations.alarm.field.alarmType', 'alarmTypeText'],
  ['operations.alarm.field.businessNo', 'businessNo'],
  ['operations.alarm.field.customer', 'customerName'],
  ['operations.alarm.field.product', 'productName'],
  ['operations.alarm.field.productCode', 'productCode'],
  ['SKU', 'skuName'],
  ['operations.alarm.field.skuCode', 'skuCode'],
  ['operations.alarm.field.supplier', 'supplierName'],
  ['operations.alarm.field.warehouse', 'warehouseName'],
  ['operations.alarm.field.batchNo', 'batchNo'],
  ['operations.alarm.field.currentStock', 'currentQuantity'],
  ['operations.alarm.field.availableStock', 'availableQuantity'],
  ['operations.alarm.field.minimumStock', 'minQuantity'],
  ['operations.alarm.field.maximumStock', 'maxQuantity'],
  ['operations.alarm.field.expiryDate', 'expiryDate'],
  ['operations.alarm.field.daysRemaining', 'remainingDays'],
  ['operations.alarm.field.purchaseAverage', 'purchaseAveragePrice'],
  ['operations.alarm.field.marketInquiryAverage', 'marketInquiryAveragePrice'],
  ['operations.alarm.field.supplierPrice', 'supplierPrice'],
  ['operations.alarm.field.marketInquiry', 'marketInquiryPrice'],
  ['operations.alarm.field.alarmDate', 'date'],
  ['operations.alarm.field.createdAt', 'creationTime'],
  ['operations.alarm.field.handledAt', 'handledAt'],
];

/**
 * Expects a loaded record. The kind is passed separately because the icon and the fallback title
 * depend on it.
 */
export function AlarmDetailCard({ alarmType, record }: { alarmType: AlarmKind; record: AlarmRecord }) {
  const { t } = useI18n();
  // The message title wins over the product and customer names. The kind's title steps in only
  // when none of the three is present.
  const title = firstPresent(record, 'messageTitle', 'productName', 'customerName');
  // 'SKU' is no message key, so it skips the translation. An absent value becomes an empty text,
  // which the filter below drops; a quantity of 0 becomes a text with a character in it and keeps
  // its row.
  const facts = rows.map(([label, field]): Fact => [label === 'SKU' ? label : t(label), display(record[field], '')]);
  return (
    <>
      <SurfaceCard>
        <CardHead
          large
          start={<AlarmIcon kind={alarmType} record={record} />}
          title={display(title ?? t(alarmKinds[alarmType].title))}
          end={<AlarmStatusPill record={record} />}
        />
        <AppText size="sm" color="secondary">
          {display(record.messageContent)}
        </AppText>
      </SurfaceCard>
      <FactsCard facts={facts.filter(([, value]) => value)} valueLines={0} />
    </>
  );
}

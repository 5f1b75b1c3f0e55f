import { StyleSheet, View } from 'react-native';
import type { AlarmKind, AlarmRecord } from '@/frame/api/alarms/alarms';
import { firstPresent } from '@/frame/firstPresent';
import { display } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import type { MessageKey } from '@/i18n/messages';
import { AppText } from '@/ui/AppText';
import { DetailRow } from '@/ui/DetailRow';
import { SurfaceCard } from '@/ui/SurfaceCard';
import { Spacing } from '@/ui/theme';
import { alarmKinds } from './alarmKinds';
import { AlarmIcon, AlarmStatusBadge } from './AlarmStatus';

/** Each shows only where the alarm says something about it. */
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

export function AlarmDetailCard({ alarmType, record }: { alarmType: AlarmKind; record: AlarmRecord }) {
  const { t } = useI18n();
  const title = firstPresent(record, 'messageTitle', 'productName', 'customerName');
  return (
    <>
      <SurfaceCard>
        <View style={styles.head}>
          <AlarmIcon kind={alarmType} record={record} />
          <View style={styles.texts}>
            <AppText size="lg" weight="bold">
              {display(title ?? t(alarmKinds[alarmType].title))}
            </AppText>
            <AppText size="sm" color="secondary">
              {display(record.messageContent)}
            </AppText>
          </View>
          <AlarmStatusBadge record={record} />
        </View>
      </SurfaceCard>
      <SurfaceCard style={styles.rows}>
        {rows.map(([label, field]) => {
          const value = display(record[field], '');
          if (value === '') return null;
          return <DetailRow key={field} label={label === 'SKU' ? label : t(label)} value={value} valueLines={0} />;
        })}
      </SurfaceCard>
    </>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'flex-start', gap: Spacing.three },
  texts: { flex: 1, gap: Spacing.one },
  rows: { gap: 0 },
});

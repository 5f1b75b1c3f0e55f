/*
 * Shows one alarm as a card in the list. The record goes through alarmCardTexts, which settles
 * which of its fields supplies the title, quantity, time and remark, and through alarmIdOf, which
 * decides whether the card leads to a detail page. The kind supplies the icon, the route and a
 * title for records that bring none.
 */
import Clock from 'lucide/dist/esm/icons/clock.mjs';
import PackageSearch from 'lucide/dist/esm/icons/package-search.mjs';
import type { AlarmKind, AlarmRecord } from '@/frame/api/alarms/alarms';
import { display, quantity } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { AppText } from '@/ui/AppText';
import { CardHead } from '@/ui/CardHead';
import { InfoLine } from '@/ui/InfoLine';
import { RecordCard } from '@/ui/RecordCard';
import { alarmKinds } from './alarmKinds';
import { alarmCardTexts, alarmIdOf } from './alarmRecord';
import { AlarmIcon, AlarmStatusPill } from './AlarmStatus';

export function AlarmCard({ alarmType, record }: { alarmType: AlarmKind; record: AlarmRecord }) {
  const { t } = useI18n();
  // Undefined for a record without a usable id, such as alarmMessageId 0; the card then gets no
  // detail target.
  const id = alarmIdOf(record);
  const texts = alarmCardTexts(record);
  const remark = display(texts.remark, '');
  // Compared as text, so a quantity of 0 still gets its line while a missing or empty one doesn't.
  const hasQuantity = display(texts.quantity, '') !== '';

  return (
    <RecordCard
      detail={id ? { pathname: '/(app)/alarms/[type]/[id]', params: { type: alarmType, id } } : undefined}
      detailLabel={t('finance.action.viewDetail')}
    >
      <CardHead
        start={<AlarmIcon kind={alarmType} record={record} />}
        title={display(texts.title ?? t(alarmKinds[alarmType].title))}
        lines={[texts.subtitle]}
        end={<AlarmStatusPill record={record} />}
      />
      {hasQuantity ? (
        <InfoLine Icon={PackageSearch} text={`${t('operations.alarm.field.quantity')}: ${quantity(texts.quantity)}`} />
      ) : null}
      <InfoLine Icon={Clock} text={display(texts.time, '')} />
      {remark ? (
        <AppText size="sm" color="secondary">
          {remark}
        </AppText>
      ) : null}
    </RecordCard>
  );
}

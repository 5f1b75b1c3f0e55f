import { router } from 'expo-router';
import Clock from 'lucide/dist/esm/icons/clock.mjs';
import PackageSearch from 'lucide/dist/esm/icons/package-search.mjs';
import { StyleSheet, View } from 'react-native';
import type { AlarmKind, AlarmRecord } from '@/frame/api/alarms/alarms';
import { display, quantity } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { AppText } from '@/ui/AppText';
import { Button } from '@/ui/Button';
import { InfoLine } from '@/ui/InfoLine';
import { SurfaceCard } from '@/ui/SurfaceCard';
import { Spacing } from '@/ui/theme';
import { alarmKinds } from './alarmKinds';
import { alarmCardTexts, alarmIdOf } from './alarmRecord';
import { AlarmIcon, AlarmStatusBadge } from './AlarmStatus';

export function AlarmCard({ alarmType, record }: { alarmType: AlarmKind; record: AlarmRecord }) {
  const { t } = useI18n();
  const id = alarmIdOf(record);
  const texts = alarmCardTexts(record);
  const remark = display(texts.remark, '');
  const hasQuantity = display(texts.quantity, '') !== '';

  return (
    <SurfaceCard>
      <View style={styles.head}>
        <AlarmIcon kind={alarmType} record={record} />
        <View style={styles.titles}>
          <AppText weight="bold" numberOfLines={1}>
            {display(texts.title ?? t(alarmKinds[alarmType].title))}
          </AppText>
          {texts.subtitle ? (
            <AppText size="xs" color="secondary" numberOfLines={1}>
              {texts.subtitle}
            </AppText>
          ) : null}
        </View>
        <AlarmStatusBadge record={record} />
      </View>
      {hasQuantity ? (
        <InfoLine Icon={PackageSearch} text={`${t('operations.alarm.field.quantity')}: ${quantity(texts.quantity)}`} />
      ) : null}
      <InfoLine Icon={Clock} text={display(texts.time, '')} />
      {remark ? (
        <AppText size="sm" color="secondary">
          {remark}
        </AppText>
      ) : null}
      {id ? (
        <Button
          tone="ghost"
          size="sm"
          style={styles.open}
          onPress={() => router.push({ pathname: '/(app)/alarms/[type]/[id]', params: { type: alarmType, id } })}
        >
          {t('finance.action.viewDetail')}
        </Button>
      ) : null}
    </SurfaceCard>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: Spacing.three },
  titles: { flex: 1, gap: Spacing.half },
  open: { alignSelf: 'flex-end' },
});

import { useQuery } from '@tanstack/react-query';
import { Platform, StyleSheet, View } from 'react-native';
import { useCanAccess } from '@/frame/access';
import { operationLogDetail } from '@/frame/api/settings/operationLog';
import { Permissions } from '@/frame/permissions';
import { display } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { AppText } from '@/ui/AppText';
import { FactsCard } from '@/ui/FactsCard';
import { useRefusal } from '@/ui/PageScreen';
import { RecordScreen } from '@/ui/RecordScreen';
import { Colors, Radius, Spacing } from '@/ui/theme';
import { panelAddress } from '../settingPanels';
import { businessObject, jsonSummary } from './logTexts';

/** `id` is 0 where the address names none. */
export function OperationLogDetailScreen({ id }: { id: number }) {
  const { t } = useI18n();
  const refusal = useRefusal(
    [id > 0, 'settings.operationLog.detail.invalidId', 'address'],
    [useCanAccess([Permissions.settingLogView]), 'settings.operationLog.permission.view'],
  );
  const entry = useQuery({ ...operationLogDetail(id), enabled: !refusal });

  return (
    <RecordScreen
      title={t('settings.operationLog.detail.title')}
      parent={panelAddress('operation-log')}
      refusal={refusal}
      query={entry}
      notFound={t('settings.operationLog.empty.noMatching')}
    >
      {(record) => (
        <>
          <FactsCard
            facts={[
              [t('settings.operationLog.field.businessObject'), businessObject(record)],
              [t('settings.operationLog.field.error'), display(record.errorMessage)],
            ]}
            valueLines={0}
          />
          <JsonSummary label={t('settings.operationLog.field.requestSummary')} value={record.requestSummary} />
          <JsonSummary label={t('settings.operationLog.field.responseSummary')} value={record.responseSummary} />
        </>
      )}
    </RecordScreen>
  );
}

function JsonSummary({ label, value }: { label: string; value: unknown }) {
  return (
    <View style={styles.summary}>
      <AppText size="xs" weight="semibold">
        {label}
      </AppText>
      <AppText size="xs" color="secondary" selectable style={styles.code}>
        {jsonSummary(value)}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  summary: {
    gap: Spacing.two,
    padding: Spacing.four,
    borderRadius: Radius.md,
    backgroundColor: Colors.light.backgroundMuted,
  },
  code: { fontFamily: Platform.select({ ios: 'Menlo', default: 'monospace' }) },
});

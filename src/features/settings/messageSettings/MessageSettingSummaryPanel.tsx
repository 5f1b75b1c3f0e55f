import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';
import { messageSettings, type MessageTemplateGroup } from '@/frame/api/settings/messageSettings';
import { asArray, display } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { AppText } from '@/ui/AppText';
import { CardHead } from '@/ui/CardHead';
import { EmptyState } from '@/ui/EmptyState';
import { ListTitle } from '@/ui/ListTitle';
import { Metric, Metrics } from '@/ui/Metric';
import { Pill } from '@/ui/Pill';
import { loadStateOf, QueryState } from '@/ui/QueryState';
import { SurfaceCard } from '@/ui/SurfaceCard';
import { Colors, Spacing } from '@/ui/theme';
import { deliveryText, enabledRatio } from './templateTexts';

/** Which messages the company sends by itself, to whom and by which way. */
export function MessageSettingSummaryPanel() {
  const { t } = useI18n();
  const settings = useQuery(messageSettings);
  const groups = asArray(settings.data?.groups);
  const quota = settings.data?.smsQuota;
  const warning = display(quota?.warning, '');

  return (
    <>
      <ListTitle title={t('settings.messageSettings.title')} query={settings} />
      <QueryState {...loadStateOf(settings)}>
        <SurfaceCard>
          <Metrics>
            <Metric
              label={t('settings.messageSettings.metric.enabledTemplates')}
              value={enabledRatio(groups.flatMap(({ items }) => asArray(items)))}
            />
            <Metric
              label={t('settings.messageSettings.metric.smsRemaining')}
              value={display(quota?.remainingQuota, '0')}
            />
            <Metric label={t('settings.messageSettings.metric.smsTotal')} value={display(quota?.totalQuota, '0')} />
          </Metrics>
        </SurfaceCard>
        {warning ? (
          <SurfaceCard style={styles.warning}>
            <AppText size="sm" weight="semibold" color="warning">
              {warning}
            </AppText>
          </SurfaceCard>
        ) : null}
        {groups.length === 0 ? <EmptyState description={t('settings.messageSettings.empty.noTemplates')} /> : null}
        {groups.map((group, index) => (
          <MessageSettingGroup key={index} group={group} />
        ))}
      </QueryState>
    </>
  );
}

const shownAtMost = 4;

function MessageSettingGroup({ group }: { group: MessageTemplateGroup }) {
  const { t } = useI18n();
  const items = asArray(group.items);
  const isEnabled = items.some(({ enabled }) => enabled);
  return (
    <SurfaceCard>
      <CardHead
        title={display(group.name)}
        lines={[`${t('settings.messageSettings.label.templates')} ${enabledRatio(items)}`]}
        end={
          <Pill
            tone={isEnabled ? 'accent' : 'muted'}
            label={t(`settings.messageSettings.status.${isEnabled ? 'enabled' : 'disabled'}`)}
          />
        }
      />
      {items.slice(0, shownAtMost).map((template, index) => (
        <View key={index} style={styles.template}>
          <CardHead
            title={display(template.name)}
            lines={[deliveryText(template, t)]}
            end={
              <Pill
                tone={template.enabled ? 'accent' : 'muted'}
                label={t(`settings.messageSettings.status.${template.enabled ? 'on' : 'off'}`)}
              />
            }
          />
        </View>
      ))}
      {items.length > shownAtMost ? (
        <AppText size="xs" color="secondary">
          {t('settings.messageSettings.moreTemplates', { count: items.length - shownAtMost })}
        </AppText>
      ) : null}
    </SurfaceCard>
  );
}

const styles = StyleSheet.create({
  warning: { backgroundColor: Colors.light.warningSoft },
  template: {
    paddingTop: Spacing.three,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Colors.light.border,
  },
});

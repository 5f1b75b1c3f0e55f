/*
 * Draws a campaign of any kind without knowing the kinds: the texts and figures come from the row
 * in `marketingKinds`. The list card wraps the shared head and adds the lines, and `MarketingHead`
 * is exported so that the detail page can show the same head in a larger size.
 */
import { StyleSheet, View } from 'react-native';
import type { MarketingActivityRecord, MarketingKind } from '@/frame/api/marketing/activities';
import { firstPresent } from '@/frame/firstPresent';
import { positiveId } from '@/frame/positiveId';
import { display } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { AppText } from '@/ui/AppText';
import { CardHead } from '@/ui/CardHead';
import { Metric, Metrics } from '@/ui/Metric';
import { PressableCard } from '@/ui/PressableCard';
import { StatusBadge } from '@/ui/StatusBadge';
import { Spacing } from '@/ui/theme';
import { marketingKinds } from './marketingKinds';

type Props = { kind: MarketingKind; record: MarketingActivityRecord };

export function MarketingActivityCard({ kind, record }: Props) {
  const { t } = useI18n();
  // Without a usable id there is no address to open, so the card gets no `detail`.
  const id = positiveId(record);
  // The lines are plain strings, two of which may be equal, so their index serves as the key.
  return (
    <PressableCard
      detail={id ? { pathname: '/(app)/business/marketing/[task]/[id]', params: { task: kind, id } } : undefined}
      detailLabel={t('operations.marketing.record.viewDetail')}
    >
      <MarketingHead kind={kind} record={record} />
      <View style={styles.lines}>
        {marketingKinds[kind].lines(record, t).map((line, index) => (
          <AppText key={index} size="xs" color="secondary" numberOfLines={2}>
            {line}
          </AppText>
        ))}
      </View>
    </PressableCard>
  );
}

/** A campaign's name, its status and its two figures. */
export function MarketingHead({ kind, record, large }: Props & { large?: boolean }) {
  const { t } = useI18n();
  // `figures` takes no `t` and returns message keys, which are translated below. The badge prefers
  // the effective status to the stored one, and its label ends with the bare status code if the
  // record has no name for it.
  const { title, subtitle, figures } = marketingKinds[kind];
  return (
    <>
      <CardHead
        title={title(record, t)}
        lines={[subtitle(record, t)]}
        large={large}
        end={
          <StatusBadge
            status={firstPresent(record, 'effectiveStatus', 'status')}
            label={display(firstPresent(record, 'effectiveStatusName', 'statusName', 'status'))}
          />
        }
      />
      <Metrics>
        {figures(record).map(({ label, value }) => (
          <Metric key={label} label={t(label)} value={value} />
        ))}
      </Metrics>
    </>
  );
}

const styles = StyleSheet.create({ lines: { gap: Spacing.one } });

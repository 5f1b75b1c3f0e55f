/*
 * Shows one campaign on its own page. The right and the id are checked first, and the outcome
 * steers both the query and `RecordScreen`, which gets the refusal, the query and the text for a
 * record that isn't found. Once there is a record, the shared head and the kind's lines are drawn
 * from it, followed by dates and remark that are the same for all kinds.
 */
import { useQuery } from '@tanstack/react-query';
import { View } from 'react-native';
import { useCanAccess } from '@/frame/access';
import { marketingActivity, type MarketingKind } from '@/frame/api/marketing/activities';
import { firstPresent } from '@/frame/firstPresent';
import { display, formatDateTime } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { AppText } from '@/ui/AppText';
import { FactRows } from '@/ui/FactsCard';
import { useRefusal } from '@/ui/PageScreen';
import { RecordScreen } from '@/ui/RecordScreen';
import { SectionHeader } from '@/ui/SectionHeader';
import { SurfaceCard } from '@/ui/SurfaceCard';
import { MarketingHead } from './MarketingActivityCard';
import { marketingKinds } from './marketingKinds';

export function MarketingActivityDetailScreen({ kind, id }: { kind: MarketingKind; id: number }) {
  const { t } = useI18n();
  // These lines are the same ones the list card shows, but here they aren't cut to two rows each.
  const { view, detailTitle, lines } = marketingKinds[kind];
  // The right differs by kind, so one who may see coupons can still be refused a presale.
  const canView = useCanAccess([view]);

  const refusal = useRefusal(
    [canView, 'operations.marketing.access.activity'],
    [id > 0, 'operations.marketing.empty.invalidId', 'address'],
  );
  // `enabled` follows the spread so that it has the last word: with a refusal no request goes out.
  // An id of 0, a negative one or NaN fails `id > 0` and so never reaches the server.
  const campaign = useQuery({ ...marketingActivity(kind, id), enabled: !refusal });

  // Start and end are each looked up under two names, since a record may carry either.
  return (
    <RecordScreen
      title={t(detailTitle)}
      parent={{ pathname: '/(app)/business/marketing/[task]', params: { task: kind } }}
      refusal={refusal}
      query={campaign}
      notFound={t('operations.marketing.empty.notFound')}
    >
      {(record) => (
        <>
          <SurfaceCard>
            <MarketingHead kind={kind} record={record} large />
          </SurfaceCard>
          <SurfaceCard>
            <SectionHeader title={t('operations.marketing.detail.rulesSchedule')} />
            {lines(record, t).map((line, index) => (
              <AppText key={index} size="sm" color="secondary">
                {line}
              </AppText>
            ))}
            <View>
              <FactRows
                facts={[
                  [
                    t('operations.marketing.detail.startTime'),
                    formatDateTime(firstPresent(record, 'startAt', 'startTime')),
                  ],
                  [t('operations.marketing.detail.endTime'), formatDateTime(firstPresent(record, 'endAt', 'endTime'))],
                  [t('operations.marketing.detail.createdAt'), formatDateTime(record.createdAt)],
                  [t('operations.marketing.detail.remark'), display(record.remark)],
                ]}
                valueLines={0}
              />
            </View>
          </SurfaceCard>
        </>
      )}
    </RecordScreen>
  );
}

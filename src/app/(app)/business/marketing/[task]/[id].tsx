import { useLocalSearchParams } from 'expo-router';
import { MarketingActivityDetailScreen } from '@/features/marketing/MarketingActivityDetailScreen';
import { marketingKinds } from '@/features/marketing/marketingKinds';
import { keyIn } from '@/frame/codes';
import { positiveId } from '@/frame/positiveId';
import { useI18n } from '@/i18n/i18n';
import { InvalidBusinessTaskScreen } from '@/ui/InvalidBusinessTaskScreen';

export default function MarketingActivityDetailRoute() {
  const { t } = useI18n();
  const { task, id } = useLocalSearchParams<{ task?: string; id?: string }>();
  const kind = keyIn(marketingKinds, task);
  if (!kind) return <InvalidBusinessTaskScreen title={t('operations.route.title.marketingDetail')} />;
  return <MarketingActivityDetailScreen kind={kind} id={positiveId(id) ?? 0} />;
}

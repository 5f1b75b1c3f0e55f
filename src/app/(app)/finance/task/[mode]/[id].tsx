import { useLocalSearchParams } from 'expo-router';
import { FinanceBusinessDetailScreen } from '@/features/finance/FinanceBusinessDetailScreen';
import { settlementModes } from '@/features/finance/settlementModes';
import { keyIn } from '@/frame/codes';
import { positiveId } from '@/frame/positiveId';
import { useI18n } from '@/i18n/i18n';
import { InvalidBusinessTaskScreen } from '@/ui/InvalidBusinessTaskScreen';

export default function FinanceBusinessDetailRoute() {
  const { t } = useI18n();
  const { mode, id } = useLocalSearchParams<{ mode: string; id: string }>();
  const settled = keyIn(settlementModes, mode);
  if (!settled) return <InvalidBusinessTaskScreen title={t('operations.route.title.financeDetail')} />;
  return <FinanceBusinessDetailScreen mode={settled} id={positiveId(id) ?? 0} />;
}

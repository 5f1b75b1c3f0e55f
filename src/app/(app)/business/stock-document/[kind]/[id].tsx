import { useLocalSearchParams } from 'expo-router';
import { StockDocumentDetailScreen } from '@/features/warehouse/StockDocumentDetailScreen';
import { stockDocumentKinds } from '@/features/warehouse/stockDocumentKinds';
import { keyIn } from '@/frame/codes';
import { positiveId } from '@/frame/positiveId';
import { useI18n } from '@/i18n/i18n';
import { InvalidBusinessTaskScreen } from '@/ui/InvalidBusinessTaskScreen';

export default function StockDocumentDetailRoute() {
  const { t } = useI18n();
  const params = useLocalSearchParams<{ kind?: string; id?: string }>();
  const kind = keyIn(stockDocumentKinds, params.kind);
  if (!kind) return <InvalidBusinessTaskScreen title={t('operations.route.title.stockDocument')} />;
  return <StockDocumentDetailScreen kind={kind} id={positiveId(params.id) ?? 0} />;
}

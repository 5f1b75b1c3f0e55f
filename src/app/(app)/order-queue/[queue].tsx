import { useLocalSearchParams } from 'expo-router';
import { orderQueueOf } from '@/features/orders/orderQueues';
import { OrderQueueScreen } from '@/features/orders/OrderQueueScreen';
import { useI18n } from '@/i18n/i18n';
import { InvalidBusinessTaskScreen } from '@/ui/InvalidBusinessTaskScreen';

export default function OrderQueueRoute() {
  const { t } = useI18n();
  const mode = orderQueueOf(useLocalSearchParams<{ queue?: string }>().queue);
  if (!mode) return <InvalidBusinessTaskScreen title={t('operations.route.title.orderTasks')} />;
  return <OrderQueueScreen mode={mode} />;
}

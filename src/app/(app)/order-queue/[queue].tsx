import { useLocalSearchParams } from 'expo-router';
import { orderQueues } from '@/features/orders/orderQueues';
import { OrderQueueScreen } from '@/features/orders/OrderQueueScreen';
import { keyIn } from '@/frame/codes';
import { useI18n } from '@/i18n/i18n';
import { InvalidBusinessTaskScreen } from '@/ui/InvalidBusinessTaskScreen';

export default function OrderQueueRoute() {
  const { t } = useI18n();
  const mode = keyIn(orderQueues, useLocalSearchParams<{ queue?: string }>().queue);
  if (!mode) return <InvalidBusinessTaskScreen title={t('operations.route.title.orderTasks')} />;
  return <OrderQueueScreen mode={mode} />;
}

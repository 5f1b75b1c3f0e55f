import { useLocalSearchParams } from 'expo-router';
import { customerQueues } from '@/features/customers/customerQueues';
import { CustomerQueueScreen } from '@/features/customers/CustomerQueueScreen';
import { keyIn } from '@/frame/codes';
import { useI18n } from '@/i18n/i18n';
import { InvalidBusinessTaskScreen } from '@/ui/InvalidBusinessTaskScreen';

export default function CustomerQueueRoute() {
  const { t } = useI18n();
  const mode = keyIn(customerQueues, useLocalSearchParams<{ queue?: string }>().queue);
  if (!mode) return <InvalidBusinessTaskScreen title={t('operations.route.title.customerTasks')} />;
  return <CustomerQueueScreen mode={mode} />;
}

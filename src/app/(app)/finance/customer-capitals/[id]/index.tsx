import { useLocalSearchParams } from 'expo-router';
import { CustomerCapitalDetailScreen } from '@/features/finance/capital/CustomerCapitalDetailScreen';
import { positiveId } from '@/frame/positiveId';

export default function CustomerCapitalDetailRoute() {
  const { id } = useLocalSearchParams<{ id: string }>();
  return <CustomerCapitalDetailScreen customerId={positiveId(id) ?? 0} />;
}

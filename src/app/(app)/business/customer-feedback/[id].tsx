import { useLocalSearchParams } from 'expo-router';
import { CustomerFeedbackDetailScreen } from '@/features/customers/CustomerFeedbackDetailScreen';
import { positiveId } from '@/frame/positiveId';

export default function CustomerFeedbackDetailRoute() {
  const { id } = useLocalSearchParams<{ id?: string }>();
  return <CustomerFeedbackDetailScreen id={positiveId(id) ?? 0} />;
}

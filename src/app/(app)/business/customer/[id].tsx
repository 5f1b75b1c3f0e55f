import { useLocalSearchParams } from 'expo-router';
import { CustomerDetailScreen } from '@/features/customers/CustomerDetailScreen';
import { customerQueues } from '@/features/customers/customerQueues';
import { keyIn } from '@/frame/codes';
import { positiveId } from '@/frame/positiveId';

export default function CustomerDetailRoute() {
  const { id, mode } = useLocalSearchParams<{ id?: string; mode?: string | string[] }>();
  const queue = keyIn(customerQueues, Array.isArray(mode) ? mode[0] : mode);
  return <CustomerDetailScreen id={positiveId(id) ?? 0} mode={queue ?? 'customer'} />;
}

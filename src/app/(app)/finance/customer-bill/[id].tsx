import { useLocalSearchParams } from 'expo-router';
import { CustomerBillDetailScreen } from '@/features/finance/CustomerBillDetailScreen';
import { financeParams } from '@/features/finance/listDefinition';
import { positiveId } from '@/frame/positiveId';

export default function CustomerBillDetailRoute() {
  const { id, range } = useLocalSearchParams<{ id: string; range?: string }>();
  return <CustomerBillDetailScreen customerId={positiveId(id) ?? 0} range={financeParams.range(range) ?? 'today'} />;
}

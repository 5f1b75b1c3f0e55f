import { useLocalSearchParams } from 'expo-router';
import { CustomerCapitalActionScreen } from '@/features/finance/capital/CustomerCapitalActionScreen';
import { positiveId } from '@/frame/positiveId';

export default function CustomerCapitalActionRoute() {
  const { id, action } = useLocalSearchParams<{ id: string; action: string }>();
  return (
    <CustomerCapitalActionScreen customerId={positiveId(id) ?? 0} kind={action === 'deduct' ? action : 'recharge'} />
  );
}

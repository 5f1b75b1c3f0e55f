import { useLocalSearchParams } from 'expo-router';
import { BlockedCustomersScreen } from '@/features/products/blocked/BlockedCustomersScreen';
import { positiveId } from '@/frame/positiveId';

export default function BlockedCustomersRoute() {
  const { id } = useLocalSearchParams<{ id?: string }>();
  return <BlockedCustomersScreen key={id} productId={positiveId(id) ?? 0} />;
}

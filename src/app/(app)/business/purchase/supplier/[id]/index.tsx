import { useLocalSearchParams } from 'expo-router';
import { SupplierDetailScreen } from '@/features/purchase/suppliers/SupplierDetailScreen';
import { positiveId } from '@/frame/positiveId';

export default function SupplierDetailRoute() {
  return <SupplierDetailScreen id={positiveId(useLocalSearchParams<{ id?: string }>().id) ?? 0} />;
}

import { useLocalSearchParams } from 'expo-router';
import { SupplierEditScreen } from '@/features/purchase/suppliers/SupplierEditScreen';
import { positiveId } from '@/frame/positiveId';

export default function SupplierEditRoute() {
  return <SupplierEditScreen id={positiveId(useLocalSearchParams<{ id?: string }>().id) ?? 0} />;
}

import { SupplierListScreen } from '@/features/purchase/suppliers/SupplierListScreen';

export default function SupplierListRoute() {
  return <SupplierListScreen />;
}

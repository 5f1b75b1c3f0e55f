import { useLocalSearchParams } from 'expo-router';
import { ProductFormScreen } from '@/features/products/form/ProductFormScreen';

export default function ProductEditRoute() {
  const { id } = useLocalSearchParams<{ id?: string }>();
  return <ProductFormScreen key={id} productId={id} />;
}

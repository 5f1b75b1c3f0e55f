import { useLocalSearchParams } from 'expo-router';
import { ProductDetailScreen } from '@/features/products/ProductDetailScreen';
import { positiveId } from '@/frame/positiveId';

export default function ProductDetailRoute() {
  const { id } = useLocalSearchParams<{ id?: string }>();
  return <ProductDetailScreen id={positiveId(id) ?? 0} />;
}

import { useLocalSearchParams } from 'expo-router';
import { ProductCommentScreen } from '@/features/products/ProductCommentScreen';
import { positiveId } from '@/frame/positiveId';

export default function ProductCommentRoute() {
  const { id } = useLocalSearchParams<{ id?: string }>();
  return <ProductCommentScreen id={positiveId(id) ?? 0} />;
}

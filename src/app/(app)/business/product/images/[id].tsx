import { useLocalSearchParams } from 'expo-router';
import { ImageDetailScreen } from '@/features/products/images/ImageDetailScreen';
import { positiveId } from '@/frame/positiveId';

export default function ProductImageDetailRoute() {
  const { id } = useLocalSearchParams<{ id?: string }>();
  return <ImageDetailScreen productId={positiveId(id) ?? 0} />;
}

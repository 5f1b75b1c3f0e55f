import { useLocalSearchParams } from 'expo-router';
import { ImageManagerScreen } from '@/features/products/images/ImageManagerScreen';
import { positiveId } from '@/frame/positiveId';

export default function ProductImageManagerRoute() {
  const { id } = useLocalSearchParams<{ id?: string }>();
  return <ImageManagerScreen key={id} productId={positiveId(id) ?? 0} />;
}

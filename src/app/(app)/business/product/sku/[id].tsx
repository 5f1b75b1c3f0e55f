import { useLocalSearchParams } from 'expo-router';
import { SkuDetailScreen } from '@/features/products/skus/SkuDetailScreen';
import { positiveId } from '@/frame/positiveId';

export default function SkuDetailRoute() {
  const { id } = useLocalSearchParams<{ id?: string }>();
  return <SkuDetailScreen id={positiveId(id) ?? 0} />;
}

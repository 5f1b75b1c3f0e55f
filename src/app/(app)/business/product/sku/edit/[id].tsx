import { useLocalSearchParams } from 'expo-router';
import { SkuEditScreen } from '@/features/products/skus/SkuEditScreen';
import { positiveId } from '@/frame/positiveId';

export default function SkuEditRoute() {
  const { id } = useLocalSearchParams<{ id?: string }>();
  return <SkuEditScreen key={id} id={positiveId(id) ?? 0} />;
}

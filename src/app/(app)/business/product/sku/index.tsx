import { SkuListScreen } from '@/features/products/skus/SkuListScreen';

export default function SkuListRoute() {
  return <SkuListScreen />;
}

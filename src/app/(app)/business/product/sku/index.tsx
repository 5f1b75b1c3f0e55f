import { SkuListScreen } from '@/features/products/SkuListScreen';

export default function SkuListRoute() {
  return <SkuListScreen />;
}

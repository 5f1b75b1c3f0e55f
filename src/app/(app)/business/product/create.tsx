import { ProductFormScreen } from '@/features/products/form/ProductFormScreen';

export default function ProductCreateRoute() {
  return <ProductFormScreen />;
}

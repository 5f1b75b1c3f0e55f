import { ImageListScreen } from '@/features/products/ImageListScreen';

export default function ProductImageListRoute() {
  return <ImageListScreen />;
}

import { ImageListScreen } from '@/features/products/images/ImageListScreen';

export default function ProductImageListRoute() {
  return <ImageListScreen />;
}

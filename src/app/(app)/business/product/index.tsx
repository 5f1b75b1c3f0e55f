import { ModuleHomeScreen } from '@/features/operations/ModuleHomeScreen';

export default function ProductBusinessRoute() {
  return <ModuleHomeScreen module="product" />;
}

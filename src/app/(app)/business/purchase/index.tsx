import { ModuleHomeScreen } from '@/features/operations/ModuleHomeScreen';

export default function PurchaseBusinessRoute() {
  return <ModuleHomeScreen module="purchase" />;
}

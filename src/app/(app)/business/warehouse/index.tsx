import { ModuleHomeScreen } from '@/features/operations/ModuleHomeScreen';

export default function WarehouseBusinessRoute() {
  return <ModuleHomeScreen module="warehouse" />;
}

import { InventoryScanScreen } from '@/features/scan/InventoryScanScreen';

export default function InventoryScanRoute() {
  return <InventoryScanScreen />;
}

import { useLocalSearchParams } from 'expo-router';
import { ModuleTaskScreen } from '@/features/operations/ModuleTaskScreen';

export default function PurchaseTaskRoute() {
  const { task } = useLocalSearchParams();
  return <ModuleTaskScreen module="purchase" task={task} />;
}

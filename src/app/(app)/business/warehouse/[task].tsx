import { useLocalSearchParams } from 'expo-router';
import { ModuleTaskScreen } from '@/features/operations/ModuleTaskScreen';

export default function WarehouseTaskRoute() {
  const { task } = useLocalSearchParams();
  return <ModuleTaskScreen module="warehouse" task={task} />;
}

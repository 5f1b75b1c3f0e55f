import { useLocalSearchParams } from 'expo-router';
import { ModuleTaskScreen } from '@/features/operations/ModuleTaskScreen';

export default function ProductTaskRoute() {
  const { task } = useLocalSearchParams();
  return <ModuleTaskScreen module="product" task={task} />;
}

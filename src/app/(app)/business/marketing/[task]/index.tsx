import { useLocalSearchParams } from 'expo-router';
import { ModuleTaskScreen } from '@/features/operations/ModuleTaskScreen';

export default function MarketingTaskRoute() {
  const { task } = useLocalSearchParams();
  return <ModuleTaskScreen module="marketing" task={task} />;
}

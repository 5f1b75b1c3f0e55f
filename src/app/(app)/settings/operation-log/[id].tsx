import { useLocalSearchParams } from 'expo-router';
import { OperationLogDetailScreen } from '@/features/settings/operationLog/OperationLogDetailScreen';
import { positiveId } from '@/frame/positiveId';

export default function OperationLogDetailRoute() {
  const { id } = useLocalSearchParams<{ id?: string }>();
  return <OperationLogDetailScreen id={positiveId(id) ?? 0} />;
}

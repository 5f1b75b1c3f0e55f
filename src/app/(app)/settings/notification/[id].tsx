import { useLocalSearchParams } from 'expo-router';
import { NotificationDetailScreen } from '@/features/notifications/NotificationDetailScreen';
import { positiveId } from '@/frame/positiveId';

export default function NotificationDetailRoute() {
  return <NotificationDetailScreen id={positiveId(useLocalSearchParams<{ id?: string }>().id) ?? 0} />;
}

import { NotificationCleanupScreen } from '@/features/notifications/NotificationCleanupScreen';

export default function NotificationCleanupRoute() {
  return <NotificationCleanupScreen />;
}

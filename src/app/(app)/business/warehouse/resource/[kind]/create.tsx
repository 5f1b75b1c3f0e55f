import { useLocalSearchParams } from 'expo-router';
import { DeliveryResourceFormScreen } from '@/features/delivery/DeliveryResourceFormScreen';
import { resourceKinds } from '@/features/delivery/resourceKinds';
import { keyIn } from '@/frame/codes';
import { useI18n } from '@/i18n/i18n';
import { InvalidBusinessTaskScreen } from '@/ui/InvalidBusinessTaskScreen';

export default function DeliveryResourceCreateRoute() {
  const { t } = useI18n();
  const kind = keyIn(resourceKinds, useLocalSearchParams<{ kind?: string }>().kind);
  if (!kind || !resourceKinds[kind].create) {
    return <InvalidBusinessTaskScreen title={t('operations.route.title.newDeliveryResource')} />;
  }
  return <DeliveryResourceFormScreen kind={kind} />;
}

import { useLocalSearchParams } from 'expo-router';
import { DeliveryResourceDetailScreen } from '@/features/delivery/DeliveryResourceDetailScreen';
import { resourceKinds } from '@/features/delivery/resourceKinds';
import { keyIn } from '@/frame/codes';
import { positiveId } from '@/frame/positiveId';
import { useI18n } from '@/i18n/i18n';
import { InvalidBusinessTaskScreen } from '@/ui/InvalidBusinessTaskScreen';

export default function DeliveryResourceDetailRoute() {
  const { t } = useI18n();
  const params = useLocalSearchParams<{ kind?: string; id?: string }>();
  const kind = keyIn(resourceKinds, params.kind);
  if (!kind) return <InvalidBusinessTaskScreen title={t('operations.route.title.deliveryResource')} />;
  return <DeliveryResourceDetailScreen kind={kind} id={positiveId(params.id) ?? 0} />;
}

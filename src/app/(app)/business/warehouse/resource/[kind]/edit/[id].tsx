import { useLocalSearchParams } from 'expo-router';
import { DeliveryResourceFormScreen } from '@/features/delivery/DeliveryResourceFormScreen';
import { resourceKinds } from '@/features/delivery/resourceKinds';
import { keyIn } from '@/frame/codes';
import { positiveId } from '@/frame/positiveId';
import { useI18n } from '@/i18n/i18n';
import { InvalidBusinessTaskScreen } from '@/ui/InvalidBusinessTaskScreen';

export default function DeliveryResourceEditRoute() {
  const { t } = useI18n();
  const params = useLocalSearchParams<{ kind?: string; id?: string }>();
  const kind = keyIn(resourceKinds, params.kind);
  if (!kind) return <InvalidBusinessTaskScreen title={t('operations.route.title.editDeliveryResource')} />;
  return <DeliveryResourceFormScreen kind={kind} id={positiveId(params.id) ?? 0} />;
}

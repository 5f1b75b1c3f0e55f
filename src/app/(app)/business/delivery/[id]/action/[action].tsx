import { useLocalSearchParams } from 'expo-router';
import { DeliveryActionScreen } from '@/features/delivery/DeliveryActionScreen';
import { deliveryActions } from '@/features/delivery/deliveryActions';
import { keyIn } from '@/frame/codes';
import { positiveId } from '@/frame/positiveId';
import { useI18n } from '@/i18n/i18n';
import { InvalidBusinessTaskScreen } from '@/ui/InvalidBusinessTaskScreen';

export default function DeliveryActionRoute() {
  const { t } = useI18n();
  const params = useLocalSearchParams<{ id?: string; action?: string }>();
  const action = keyIn(deliveryActions, params.action);
  if (!action) return <InvalidBusinessTaskScreen title={t('operations.route.title.deliveryOperation')} />;
  return <DeliveryActionScreen id={positiveId(params.id) ?? 0} action={action} />;
}

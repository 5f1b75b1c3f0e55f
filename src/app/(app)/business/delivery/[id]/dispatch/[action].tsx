import { useLocalSearchParams } from 'expo-router';
import { DeliveryDispatchScreen } from '@/features/delivery/DeliveryDispatchScreen';
import { dispatchModes } from '@/features/delivery/dispatchModes';
import { keyIn } from '@/frame/codes';
import { positiveId } from '@/frame/positiveId';
import { useI18n } from '@/i18n/i18n';
import { InvalidBusinessTaskScreen } from '@/ui/InvalidBusinessTaskScreen';

export default function DeliveryDispatchRoute() {
  const { t } = useI18n();
  const params = useLocalSearchParams<{ id?: string; action?: string }>();
  const mode = keyIn(dispatchModes, params.action);
  if (!mode) return <InvalidBusinessTaskScreen title={t('operations.route.title.deliveryDispatch')} />;
  return <DeliveryDispatchScreen id={positiveId(params.id) ?? 0} mode={mode} />;
}

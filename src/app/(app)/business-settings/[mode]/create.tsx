import { useLocalSearchParams } from 'expo-router';
import { MasterDataFormScreen } from '@/features/settings/master/MasterDataFormScreen';
import { masterKinds } from '@/features/settings/master/masterKinds';
import { keyIn } from '@/frame/codes';
import { useI18n } from '@/i18n/i18n';
import { InvalidBusinessTaskScreen } from '@/ui/InvalidBusinessTaskScreen';

export default function MasterDataCreateRoute() {
  const { t } = useI18n();
  const kind = keyIn(masterKinds, useLocalSearchParams<{ mode?: string }>().mode);
  if (!kind) return <InvalidBusinessTaskScreen title={t('settings.business.title')} />;
  return <MasterDataFormScreen kind={kind} />;
}

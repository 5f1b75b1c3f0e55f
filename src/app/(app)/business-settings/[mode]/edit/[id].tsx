import { useLocalSearchParams } from 'expo-router';
import { MasterDataFormScreen } from '@/features/settings/master/MasterDataFormScreen';
import { masterKinds } from '@/features/settings/master/masterKinds';
import { keyIn } from '@/frame/codes';
import { positiveId } from '@/frame/positiveId';
import { useI18n } from '@/i18n/i18n';
import { InvalidBusinessTaskScreen } from '@/ui/InvalidBusinessTaskScreen';

export default function MasterDataEditRoute() {
  const { t } = useI18n();
  const { mode, id } = useLocalSearchParams<{ mode?: string; id?: string }>();
  const kind = keyIn(masterKinds, mode);
  if (!kind) return <InvalidBusinessTaskScreen title={t('settings.business.title')} />;
  return <MasterDataFormScreen kind={kind} id={positiveId(id) ?? 0} />;
}

import { ScrollView } from 'react-native';
import type { RegistrationAgreement } from '@/frame/api/registration';
import { useI18n } from '@/i18n/i18n';
import { AppText } from '@/ui/AppText';
import { BottomSheet, SheetHeader, sheetStyles } from '@/ui/BottomSheet';

type Props = {
  visible: boolean;
  /** Keeps its value while the sheet slides away. */
  agreement?: RegistrationAgreement;
  onClose: () => void;
};

export function AgreementModal({ visible, agreement, onClose }: Props) {
  const { t } = useI18n();
  const title = agreement?.title || t('auth.registration.modal.titleFallback');
  return (
    <BottomSheet visible={visible} label={title} onClose={onClose} maxHeight={0.94}>
      <SheetHeader title={title} closeLabel={t('auth.registration.modal.close')} onClose={onClose} />
      <ScrollView style={sheetStyles.scroll} contentContainerStyle={sheetStyles.content}>
        <AppText size="sm">{agreement?.content ?? ''}</AppText>
      </ScrollView>
    </BottomSheet>
  );
}

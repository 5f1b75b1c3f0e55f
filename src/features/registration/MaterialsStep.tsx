import Building from 'lucide/dist/esm/icons/building.mjs';
import IdCard from 'lucide/dist/esm/icons/id-card.mjs';
import UserRoundCog from 'lucide/dist/esm/icons/user-round-cog.mjs';
import { StyleSheet, View } from 'react-native';
import type { RegistrationAttachmentKind } from '@/frame/api/registration';
import { useI18n } from '@/i18n/i18n';
import { Button } from '@/ui/Button';
import { SurfaceCard } from '@/ui/SurfaceCard';
import { TextField } from '@/ui/TextField';
import { Spacing } from '@/ui/theme';
import { ApplicantCard } from './ApplicantCard';
import { applicantTitles, certificateLabels } from './registrationRules';
import { SectionTitle } from './SectionTitle';
import { UploadTile } from './UploadTile';
import type { Registration } from './useRegistration';

export function MaterialsStep({ registration }: { registration: Registration }) {
  const { t } = useI18n();
  const { form, patchForm, verified, uploaded, uploadingKind, supplementApplicationNo } = registration;
  const verifiedPhone = verified?.phone ?? '';
  const byAgent = form.applicantType === 'AGENT';

  const field = (name: 'companyName' | 'businessAddress' | 'legalName' | 'legalPhone' | 'agentName') => ({
    required: true,
    value: form[name],
    onChangeText: (text: string) => patchForm({ [name]: text }),
  });
  const codeField = (name: 'unifiedCreditCode' | 'legalIdNumber' | 'agentIdNumber') => ({
    required: true,
    maxLength: 18,
    autoCapitalize: 'characters' as const,
    autoCorrect: false,
    value: form[name],
    onChangeText: (text: string) => patchForm({ [name]: text.toUpperCase() }),
  });
  const tile = (kind: RegistrationAttachmentKind) => (
    <UploadTile
      label={t(certificateLabels[kind])}
      compact={kind !== 'BUSINESS_LICENSE'}
      done={uploaded.includes(kind)}
      loading={uploadingKind === kind}
      disabled={uploadingKind !== null}
      onPress={() => registration.pickAndUpload(kind)}
    />
  );

  return (
    <>
      <View role="radiogroup" aria-label={t('auth.registration.summary.applicantType')} style={styles.pair}>
        <ApplicantCard
          Icon={IdCard}
          title={t(applicantTitles.LEGAL_PERSON)}
          description={t('auth.registration.applicant.legalDescription')}
          active={!byAgent}
          onPress={() => patchForm({ applicantType: 'LEGAL_PERSON', legalPhone: verifiedPhone })}
        />
        <ApplicantCard
          Icon={UserRoundCog}
          title={t(applicantTitles.AGENT)}
          description={t('auth.registration.applicant.agentDescription')}
          active={byAgent}
          onPress={() => patchForm({ applicantType: 'AGENT' })}
        />
      </View>
      <SurfaceCard>
        <SectionTitle
          Icon={Building}
          title={t('auth.registration.section.enterprise.title')}
          description={t('auth.registration.section.enterprise.description')}
        />
        <TextField
          {...field('companyName')}
          label={t('auth.registration.fields.companyName')}
          placeholder={t('auth.registration.fields.companyNamePlaceholder')}
        />
        <TextField
          {...codeField('unifiedCreditCode')}
          label={t('auth.registration.fields.creditCode')}
          placeholder={t('auth.registration.fields.creditCodePlaceholder')}
        />
        <TextField
          {...field('businessAddress')}
          label={t('auth.registration.fields.businessAddress')}
          placeholder={t('auth.registration.fields.businessAddressPlaceholder')}
          multiline
          numberOfLines={3}
        />
        {tile('BUSINESS_LICENSE')}
      </SurfaceCard>
      <SurfaceCard>
        <SectionTitle
          Icon={IdCard}
          title={t('auth.registration.section.legal.title')}
          description={t('auth.registration.section.legal.description')}
        />
        <TextField
          {...field('legalName')}
          label={t('auth.registration.fields.legalName')}
          placeholder={t('auth.registration.fields.legalNamePlaceholder')}
        />
        <TextField
          {...codeField('legalIdNumber')}
          label={t('auth.registration.fields.legalIdNumber')}
          placeholder={t('auth.registration.fields.idNumberPlaceholder')}
        />
        <TextField
          {...field('legalPhone')}
          label={t('auth.registration.fields.legalPhone')}
          keyboardType="phone-pad"
          maxLength={11}
          // Somebody who applies in person has already proved the number.
          editable={byAgent}
        />
        <View style={styles.pair}>
          {tile('LEGAL_ID_FRONT')}
          {tile('LEGAL_ID_BACK')}
        </View>
      </SurfaceCard>
      {byAgent ? (
        <SurfaceCard>
          <SectionTitle
            Icon={UserRoundCog}
            title={t('auth.registration.section.agent.title')}
            description={t('auth.registration.section.agent.description')}
          />
          <TextField
            {...field('agentName')}
            label={t('auth.registration.fields.agentName')}
            placeholder={t('auth.registration.fields.agentNamePlaceholder')}
          />
          <TextField
            {...codeField('agentIdNumber')}
            label={t('auth.registration.fields.agentIdNumber')}
            placeholder={t('auth.registration.fields.idNumberPlaceholder')}
          />
          <TextField label={t('auth.registration.fields.verifiedPhone')} value={verifiedPhone} editable={false} />
          <View style={styles.pair}>
            {tile('AGENT_ID_FRONT')}
            {tile('AGENT_ID_BACK')}
          </View>
        </SurfaceCard>
      ) : null}
      <View style={styles.actions}>
        {supplementApplicationNo ? null : (
          <Button
            tone="ghost"
            disabled={uploadingKind !== null}
            onPress={() => registration.change({ current: 'phone' })}
          >
            {t('auth.registration.actions.previous')}
          </Button>
        )}
        <Button disabled={uploadingKind !== null} onPress={registration.reviewMaterials}>
          {t('auth.registration.actions.reviewMaterials')}
        </Button>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  pair: { flexDirection: 'row', gap: Spacing.three },
  actions: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', gap: Spacing.two },
});

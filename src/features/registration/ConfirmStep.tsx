import FileCheck from 'lucide/dist/esm/icons/file-check.mjs';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { RegistrationAgreement } from '@/frame/api/registration';
import { useI18n } from '@/i18n/i18n';
import { Button } from '@/ui/Button';
import { FactRows } from '@/ui/FactsCard';
import { SentFields } from '@/ui/SentFields';
import { SurfaceCard } from '@/ui/SurfaceCard';
import { Spacing } from '@/ui/theme';
import { AgreementCheck } from './AgreementCheck';
import { AgreementModal } from './AgreementModal';
import { agreementsOf, applicantTitles } from './registrationRules';
import { SectionTitle } from './SectionTitle';
import type { Registration } from './useRegistration';

export function ConfirmStep({ registration }: { registration: Registration }) {
  const { t } = useI18n();
  const { form, options, verified, busy, supplementApplicationNo, patchForm } = registration;
  const { privacy, truth } = agreementsOf(options ?? {});
  const [agreement, setAgreement] = useState<RegistrationAgreement>();
  const [reading, setReading] = useState(false);
  const read = (one: RegistrationAgreement) => {
    setAgreement(one);
    setReading(true);
  };
  return (
    <SurfaceCard>
      <SectionTitle
        Icon={FileCheck}
        title={t('auth.registration.section.confirm.title')}
        description={t('auth.registration.section.confirm.description')}
      />
      <View>
        <FactRows
          facts={[
            [t('auth.registration.summary.company'), form.companyName],
            [t('auth.registration.summary.creditCode'), form.unifiedCreditCode],
            [t('auth.registration.summary.applicantType'), t(applicantTitles[form.applicantType])],
            [t('auth.registration.summary.noticePhone'), verified?.phone ?? ''],
          ]}
          valueLines={0}
        />
      </View>
      <SentFields sent={busy}>
        <AgreementCheck
          label={t('auth.registration.agreements.privacyLabel', {
            title: privacy?.title || t('auth.registration.agreements.privacyFallback'),
          })}
          checked={form.privacyAccepted}
          onToggle={() => patchForm({ privacyAccepted: !form.privacyAccepted })}
          onRead={privacy && (() => read(privacy))}
        />
        <AgreementCheck
          label={t('auth.registration.agreements.truthLabel', {
            title: truth?.title || t('auth.registration.agreements.truthFallback'),
          })}
          checked={form.truthStatementAccepted}
          onToggle={() => patchForm({ truthStatementAccepted: !form.truthStatementAccepted })}
          onRead={truth && (() => read(truth))}
        />
      </SentFields>
      <View style={styles.actions}>
        <Button tone="ghost" disabled={busy} onPress={() => registration.change({ current: 'materials' })}>
          {t('auth.registration.actions.backEdit')}
        </Button>
        <Button loading={busy} onPress={registration.submit}>
          {t(
            supplementApplicationNo
              ? 'auth.registration.actions.submitSupplement'
              : 'auth.registration.actions.submitApplication',
          )}
        </Button>
      </View>
      <AgreementModal visible={reading} agreement={agreement} onClose={() => setReading(false)} />
    </SurfaceCard>
  );
}

const styles = StyleSheet.create({
  actions: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', gap: Spacing.two },
});

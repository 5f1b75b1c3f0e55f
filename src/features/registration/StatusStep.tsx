import CircleCheck from 'lucide/dist/esm/icons/circle-check.mjs';
import { StyleSheet, View } from 'react-native';
import { display } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { AppText } from '@/ui/AppText';
import { Button } from '@/ui/Button';
import { FactRows, knownFact } from '@/ui/FactsCard';
import { SurfaceCard } from '@/ui/SurfaceCard';
import { Spacing } from '@/ui/theme';
import { useGoBack } from '@/ui/useGoBack';
import { statusOf } from './applicationStatuses';
import { RoundSign } from './RoundSign';
import type { Registration } from './useRegistration';

export function StatusStep({ registration }: { registration: Registration }) {
  const { t } = useI18n();
  const backToLogin = useGoBack('/(auth)/login');
  const { application, form, options, busy } = registration;
  const { label, description, offers, ended } = statusOf(application);

  return (
    <SurfaceCard>
      <View style={styles.head}>
        <RoundSign Icon={CircleCheck} tone={ended ? 'muted' : 'success'} />
        <AppText size="sm" weight="semibold" color="accent">
          {t('auth.registration.title')}
        </AppText>
        <AppText size="xl" weight="bold" align="center" role="heading">
          {application.companyName || form.companyName || t('auth.registration.summary.progressFallback')}
        </AppText>
        <AppText size="sm" color="secondary" align="center">
          {display(application.message, t(description, { sla: display(options?.policy?.reviewSlaText) }))}
        </AppText>
      </View>
      <View>
        <FactRows
          facts={[
            [t('auth.registration.summary.applicationNo'), application.applicationNo || '—'],
            [t('auth.registration.summary.currentStatus'), label ? t(label) : (application.status ?? '')],
            ...knownFact(t('auth.registration.summary.enterpriseReview'), application.enterpriseReviewStatus),
            ...knownFact(t('auth.registration.summary.personReview'), application.legalReviewStatus),
            ...knownFact(t('auth.registration.summary.reviewNote'), application.reason),
          ]}
          valueLines={0}
        />
      </View>
      <Button tone="secondary" loading={busy} onPress={registration.refreshStatus}>
        {t('auth.registration.actions.refreshStatus')}
      </Button>
      {offers.includes('supplement') ? (
        <Button loading={busy} onPress={registration.beginSupplement}>
          {t('auth.registration.actions.supplementMaterials')}
        </Button>
      ) : null}
      {offers.includes('withdraw') ? (
        <Button tone="danger" onPress={registration.confirmWithdraw}>
          {t('auth.registration.actions.withdraw')}
        </Button>
      ) : null}
      {offers.includes('restart') ? (
        <Button tone="ghost" onPress={registration.startAnotherApplication}>
          {t('auth.registration.actions.restart')}
        </Button>
      ) : null}
      <Button tone="ghost" onPress={backToLogin}>
        {t('auth.registration.actions.backLoginPage')}
      </Button>
    </SurfaceCard>
  );
}

const styles = StyleSheet.create({
  head: { alignItems: 'center', gap: Spacing.two },
});

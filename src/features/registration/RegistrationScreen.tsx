import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useI18n } from '@/i18n/i18n';
import { AppText } from '@/ui/AppText';
import { Screen } from '@/ui/Screen';
import { SurfaceCard } from '@/ui/SurfaceCard';
import { Colors, Spacing } from '@/ui/theme';
import { usePageHeading } from '@/ui/usePageHeading';
import { BackToLogin } from './BackToLogin';
import { ConfirmStep } from './ConfirmStep';
import { MaterialsStep } from './MaterialsStep';
import { PhoneStep } from './PhoneStep';
import { StatusStep } from './StatusStep';
import { StepBar, stepLabels } from './StepBar';
import { useRegistration } from './useRegistration';

const steps = { phone: PhoneStep, materials: MaterialsStep, confirm: ConfirmStep, status: StatusStep };

/** A company without an account applies for one, and comes back to follow its application. */
export function RegistrationScreen() {
  const { t } = useI18n();
  const registration = useRegistration();
  const { current, opening, options } = registration;
  const heading = usePageHeading(t(stepLabels[current]));
  const CurrentStep = steps[current];

  return (
    <Screen step={current}>
      <BackToLogin />
      <View style={styles.hero}>
        <AppText size="sm" weight="semibold" color="accent">
          {t('auth.registration.heroEyebrow')}
        </AppText>
        <AppText size="xl" weight="bold" {...heading}>
          {t('auth.registration.heroTitle')}
        </AppText>
      </View>
      <StepBar current={current} />
      {opening ? (
        <SurfaceCard style={styles.loading}>
          <ActivityIndicator color={Colors.light.accent} />
          <AppText size="sm" color="secondary" align="center">
            {t('auth.registration.loadingPolicy')}
          </AppText>
        </SurfaceCard>
      ) : options ? (
        <CurrentStep registration={registration} />
      ) : null}
    </Screen>
  );
}

const styles = StyleSheet.create({
  hero: { gap: Spacing.one },
  loading: { alignItems: 'center', paddingVertical: Spacing.seven },
});

import { router } from 'expo-router';
import CircleCheck from 'lucide/dist/esm/icons/circle-check.mjs';
import KeyRound from 'lucide/dist/esm/icons/key-round.mjs';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ActivationResult } from '@/frame/api/registration';
import { appEnv } from '@/frame/environment';
import { isUnanswered } from '@/frame/restClient';
import { display } from '@/frame/values';
import { useI18n } from '@/i18n/i18n';
import { AppText } from '@/ui/AppText';
import { Button } from '@/ui/Button';
import { notify } from '@/ui/dialogs';
import { Screen } from '@/ui/Screen';
import { SentFields } from '@/ui/SentFields';
import { SurfaceCard } from '@/ui/SurfaceCard';
import { TextField } from '@/ui/TextField';
import { Colors, Radius, Spacing } from '@/ui/theme';
import { notifyServiceMissing } from '@/ui/useCaptcha';
import { usePageHeading } from '@/ui/usePageHeading';
import { activate, activationProblem } from './activation';
import { BackToLogin } from './BackToLogin';
import { failureText } from './registrationRules';
import { RoundSign } from './RoundSign';

/** Opens the account of an approved company. `token` is that of the link that the applicant was sent. */
export function ActivationScreen({ token }: { token: string }) {
  const { t } = useI18n();
  const [password, setPassword] = useState('');
  const [confirmation, setConfirmation] = useState('');
  const [busy, setBusy] = useState(false);
  const [result, setResult] = useState<ActivationResult | null>(null);
  const title = t(result ? 'auth.activation.successTitle' : 'auth.activation.setupTitle');
  const heading = usePageHeading(title);

  const submit = async () => {
    const problem = activationProblem(token, password, confirmation, t);
    if (problem) return notify(problem);
    if (!appEnv.apiBaseUrl) return notifyServiceMissing();
    setBusy(true);
    try {
      setResult(await activate(token, password, appEnv.apiBaseUrl));
    } catch (error) {
      void notify({
        title: t('auth.activation.failedTitle'),
        message: isUnanswered(error)
          ? t('auth.activation.unanswered')
          : failureText(error, t, 'auth.activation.failedText'),
      });
    }
    setBusy(false);
  };

  return (
    <Screen>
      <BackToLogin />
      <View style={styles.middle}>
        <View style={styles.head}>
          <RoundSign Icon={result ? CircleCheck : KeyRound} tone={result ? 'success' : 'accent'} />
          <AppText size="xl" weight="bold" align="center" {...heading}>
            {title}
          </AppText>
          <AppText size="sm" color="secondary" align="center">
            {result
              ? t('auth.activation.successText', { companyName: display(result.companyName) })
              : t('auth.activation.setupText')}
          </AppText>
        </View>
        {result ? (
          <SurfaceCard>
            <View style={styles.code}>
              <AppText size="xs" color="secondary">
                {t('auth.activation.tenantCode')}
              </AppText>
              <AppText size="2xl" weight="bold" align="center" selectable>
                {display(result.tenantCode)}
              </AppText>
            </View>
            <AppText size="sm" color="secondary">
              {t('auth.activation.successNote')}
            </AppText>
            <Button
              onPress={() =>
                router.dismissTo({ pathname: '/(auth)/login', params: { tenantCode: display(result.tenantCode, '') } })
              }
            >
              {t('auth.activation.goToLogin')}
            </Button>
          </SurfaceCard>
        ) : (
          <SurfaceCard>
            <SentFields sent={busy}>
              <TextField
                label={t('auth.activation.passwordLabel')}
                required
                placeholder={t('auth.activation.passwordPlaceholder')}
                secureTextEntry
                autoComplete="new-password"
                value={password}
                onChangeText={setPassword}
              />
              <TextField
                label={t('auth.activation.confirmPasswordLabel')}
                required
                placeholder={t('auth.activation.confirmPasswordPlaceholder')}
                secureTextEntry
                autoComplete="new-password"
                value={confirmation}
                onChangeText={setConfirmation}
                onSubmitEditing={submit}
              />
            </SentFields>
            <Button loading={busy} onPress={submit}>
              {t('auth.activation.submit')}
            </Button>
          </SurfaceCard>
        )}
      </View>
    </Screen>
  );
}

const styles = StyleSheet.create({
  middle: { flexGrow: 1, justifyContent: 'center', gap: Spacing.five },
  head: { alignItems: 'center', gap: Spacing.two },
  code: {
    alignItems: 'center',
    gap: Spacing.one,
    padding: Spacing.four,
    borderRadius: Radius.md,
    backgroundColor: Colors.light.backgroundMuted,
  },
});

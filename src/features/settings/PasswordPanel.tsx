import { getPublicKey, updatePassword } from '@/frame/api/account';
import { encryptPassword } from '@/frame/passwordEncryption';
import { isUnanswered } from '@/frame/restClient';
import { useSessionStore, withinSession } from '@/frame/session';
import { useI18n } from '@/i18n/i18n';
import { Button } from '@/ui/Button';
import { FailureText } from '@/ui/FailureText';
import { SentFields } from '@/ui/SentFields';
import { SurfaceCard } from '@/ui/SurfaceCard';
import { TextField } from '@/ui/TextField';
import { useForm } from '@/ui/useForm';
import { passwordProblem, type PasswordDraft } from './profileRules';

const empty: PasswordDraft = { current: '', next: '', confirmation: '' };

export function PasswordPanel() {
  const { t } = useI18n();
  const form = useForm({
    filled: empty,
    begun: ({ current, next, confirmation }) => Boolean(current || next || confirmation),
    lateCheck: (typed) => passwordProblem(typed, t),
    body: (typed) => typed,
    name: ['password-change'],
    run: async ({ current, next }) => {
      const { publicKey } = await withinSession(getPublicKey(useSessionStore.getState().apiBaseUrl));
      const body = {
        oldPasswordEncrypted: await encryptPassword(current, publicKey),
        newPasswordEncrypted: await encryptPassword(next, publicKey),
      };
      await updatePassword(body).catch((failure: unknown) => {
        // No page shows which of the two is valid: only another try tells.
        throw isUnanswered(failure) ? new Error(t('settings.password.unanswered')) : failure;
      });
    },
    refresh: [],
    about: [t('settings.password.change')],
    success: {
      title: t('settings.password.changedTitle'),
      message: t('settings.password.changedMessage'),
      confirmLabel: t('common.ok'),
    },
    afterwards: () => useSessionStore.getState().signOut(),
  });

  const secret = { secureTextEntry: true, required: true };
  return (
    <SurfaceCard>
      <SentFields sent={form.sent}>
        <TextField
          {...secret}
          {...form.field('current')}
          label={t('settings.password.current')}
          autoComplete="current-password"
        />
        <TextField {...secret} {...form.field('next')} label={t('settings.password.new')} autoComplete="new-password" />
        <TextField
          {...secret}
          {...form.field('confirmation')}
          label={t('settings.password.confirm')}
          autoComplete="new-password"
        />
      </SentFields>
      <Button tone="secondary" loading={form.running} onPress={form.submit}>
        {t('settings.password.change')}
      </Button>
      <FailureText error={form.error} fallback={t('settings.password.changeFailed')} />
    </SurfaceCard>
  );
}

import { getPublicKey, updatePassword } from '@/frame/api/account';
import { encryptPassword } from '@/frame/passwordEncryption';
import { useSessionStore } from '@/frame/session';
import { useI18n } from '@/i18n/i18n';
import { Button } from '@/ui/Button';
import { FailureText } from '@/ui/FailureText';
import { SectionHeader } from '@/ui/SectionHeader';
import { SurfaceCard } from '@/ui/SurfaceCard';
import { TextField } from '@/ui/TextField';
import { useDraft } from '@/ui/useDraft';
import { useUnsavedChangesGuard } from '@/ui/useUnsavedChangesGuard';
import { useWrite } from '@/ui/useWrite';
import { passwordProblem, type PasswordDraft } from './profileRules';

const empty: PasswordDraft = { current: '', next: '', confirmation: '' };

export function PasswordPanel() {
  const { t } = useI18n();
  const draft = useDraft(empty);
  const { current, next, confirmation } = draft.values;

  const change = useWrite({
    name: ['password-change'],
    check: passwordProblem,
    run: async (typed: PasswordDraft) => {
      const { publicKey } = await getPublicKey(useSessionStore.getState().apiBaseUrl);
      await updatePassword({
        oldPasswordEncrypted: await encryptPassword(typed.current, publicKey),
        newPasswordEncrypted: await encryptPassword(typed.next, publicKey),
      });
      draft.saved();
    },
    success: {
      title: t('settings.password.changedTitle'),
      message: t('settings.password.changedMessage'),
      confirmLabel: t('common.ok'),
    },
    afterwards: () => useSessionStore.getState().signOut(),
  });
  useUnsavedChangesGuard(Boolean(current || next || confirmation) && !change.running);

  const field = { secureTextEntry: true, required: true, editable: !change.running };
  return (
    <>
      <SectionHeader title={t('settings.tile.password')} />
      <SurfaceCard>
        <TextField
          {...field}
          label={t('settings.password.current')}
          autoComplete="current-password"
          value={current}
          onChangeText={(text) => draft.change({ current: text })}
        />
        <TextField
          {...field}
          label={t('settings.password.new')}
          autoComplete="new-password"
          value={next}
          onChangeText={(text) => draft.change({ next: text })}
        />
        <TextField
          {...field}
          label={t('settings.password.confirm')}
          autoComplete="new-password"
          value={confirmation}
          onChangeText={(text) => draft.change({ confirmation: text })}
        />
        <Button tone="secondary" loading={change.running} onPress={() => change.start(draft.values)}>
          {t('settings.password.change')}
        </Button>
        <FailureText error={change.error} fallback={t('settings.password.changeFailed')} />
      </SurfaceCard>
    </>
  );
}

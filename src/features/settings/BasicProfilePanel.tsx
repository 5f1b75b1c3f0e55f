import { useMutation } from '@tanstack/react-query';
import { useState } from 'react';
import { uploadCommonImage } from '@/frame/api/uploads';
import { useSessionStore } from '@/frame/session';
import { useI18n } from '@/i18n/i18n';
import { choosePhoto } from '@/platform/photoLibrary';
import { Button } from '@/ui/Button';
import { errorText } from '@/ui/errorText';
import { FailureText } from '@/ui/FailureText';
import { SectionHeader } from '@/ui/SectionHeader';
import { SurfaceCard } from '@/ui/SurfaceCard';
import { TextField } from '@/ui/TextField';
import { useDraft } from '@/ui/useDraft';
import { useUnsavedChangesGuard } from '@/ui/useUnsavedChangesGuard';
import { useWrite } from '@/ui/useWrite';
import { AvatarUploadField } from './AvatarUploadField';
import { profileBody, profileDraft, profileProblem } from './profileRules';
import { saveProfile } from './saveProfile';

export function BasicProfilePanel() {
  const { t } = useI18n();
  const account = useSessionStore((session) => session.account);
  const draft = useDraft(profileDraft(account));
  const { avatar, email, nickname, phone, qq } = draft.values;
  const [avatarError, setAvatarError] = useState<string>();
  const upload = useMutation({ mutationFn: uploadCommonImage });

  const save = useWrite({
    name: ['profile-save'],
    check: (body) => (upload.isPending ? ['settings.profile.avatarUploadWait'] : profileProblem(body)),
    run: async (body: ReturnType<typeof profileBody>) => {
      await saveProfile(body);
      draft.saved();
    },
    success: { title: t('settings.profile.savedTitle'), message: t('settings.profile.savedMessage') },
  });
  useUnsavedChangesGuard(draft.changed && !save.running);

  const pickAvatar = async () => {
    setAvatarError(undefined);
    upload.reset();
    try {
      const choice = await choosePhoto({ allowsEditing: true, aspect: [1, 1], quality: 0.9 });
      if (choice.outcome === 'refused') setAvatarError(t('settings.profile.photoPermissionRequired'));
      if (choice.outcome === 'nothing') setAvatarError(t('settings.profile.noImageSelected'));
      if (choice.outcome !== 'chosen') return;
      upload.mutate(choice.photo, {
        onSuccess: ({ url }) => draft.change({ avatar: url }),
        onError: (error) => setAvatarError(errorText(error, t('settings.profile.avatarUploadFailed'))),
      });
    } catch (error) {
      setAvatarError(errorText(error, t('settings.profile.avatarChooseFailed')));
    }
  };
  const clearAvatar = () => {
    upload.reset();
    setAvatarError(undefined);
    draft.change({ avatar: '' });
  };

  return (
    <>
      <SectionHeader title={t('settings.tile.profile')} />
      <SurfaceCard>
        <TextField
          label={t('settings.profile.nickname')}
          optional
          editable={!save.running}
          value={nickname}
          onChangeText={(text) => draft.change({ nickname: text })}
        />
        <AvatarUploadField
          value={avatar}
          name={nickname.trim() || account?.nickname || account?.username || t('settings.profile.staff')}
          loading={upload.isPending}
          disabled={save.running}
          error={avatarError}
          onPick={pickAvatar}
          onClear={clearAvatar}
        />
        <TextField
          label={t('settings.profile.email')}
          optional
          keyboardType="email-address"
          autoComplete="email"
          editable={!save.running}
          value={email}
          onChangeText={(text) => draft.change({ email: text })}
        />
        <TextField
          label={t('settings.profile.phone')}
          optional
          keyboardType="phone-pad"
          autoComplete="tel"
          editable={!save.running}
          value={phone}
          onChangeText={(text) => draft.change({ phone: text })}
        />
        <TextField
          label="QQ"
          optional
          keyboardType="number-pad"
          editable={!save.running}
          value={qq}
          onChangeText={(text) => draft.change({ qq: text })}
        />
        <Button
          disabled={upload.isPending}
          loading={save.running}
          onPress={() => save.start(profileBody(draft.values))}
        >
          {t('settings.profile.save')}
        </Button>
        <FailureText error={save.error} fallback={t('settings.profile.saveFailed')} />
      </SurfaceCard>
    </>
  );
}

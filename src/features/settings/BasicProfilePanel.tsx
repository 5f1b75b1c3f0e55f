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
import { SentFields } from '@/ui/SentFields';
import { SurfaceCard } from '@/ui/SurfaceCard';
import { TextField } from '@/ui/TextField';
import { useForm } from '@/ui/useForm';
import { AvatarUploadField } from './AvatarUploadField';
import { profileBody, profileDraft, profileProblem } from './profileRules';
import { saveProfile } from './saveProfile';

export function BasicProfilePanel() {
  const { t } = useI18n();
  const account = useSessionStore((session) => session.account);
  const [avatarError, setAvatarError] = useState<string>();
  const upload = useMutation({ mutationFn: uploadCommonImage });
  const form = useForm({
    filled: profileDraft(account),
    lateCheck: (draft) => profileProblem(profileBody(draft), t),
    body: profileBody,
    name: ['profile-save'],
    run: saveProfile,
    success: { title: t('settings.profile.savedTitle'), message: t('settings.profile.savedMessage') },
  });
  const { avatar, nickname } = form.values;

  const pickAvatar = async () => {
    setAvatarError(undefined);
    upload.reset();
    try {
      const choice = await choosePhoto({ allowsEditing: true, aspect: [1, 1], quality: 0.9 });
      if (choice.outcome === 'refused') setAvatarError(t('settings.profile.photoPermissionRequired'));
      if (choice.outcome === 'nothing') setAvatarError(t('settings.profile.noImageSelected'));
      if (choice.outcome !== 'chosen') return;
      upload.mutate(choice.photo, {
        onSuccess: ({ url }) => form.change({ avatar: url }),
        onError: (error) => setAvatarError(errorText(error, t('settings.profile.avatarUploadFailed'))),
      });
    } catch (error) {
      setAvatarError(errorText(error, t('settings.profile.avatarChooseFailed')));
    }
  };
  const clearAvatar = () => {
    upload.reset();
    setAvatarError(undefined);
    form.change({ avatar: '' });
  };

  return (
    <>
      <SectionHeader title={t('settings.tile.profile')} />
      <SurfaceCard>
        <SentFields sent={form.sent}>
          <TextField {...form.field('nickname')} label={t('settings.profile.nickname')} optional />
          <AvatarUploadField
            value={avatar}
            name={nickname.trim() || account?.nickname || account?.username || t('settings.profile.staff')}
            loading={upload.isPending}
            disabled={form.sent}
            error={avatarError}
            onPick={pickAvatar}
            onClear={clearAvatar}
          />
          <TextField
            {...form.field('email')}
            label={t('settings.profile.email')}
            optional
            keyboardType="email-address"
            autoComplete="email"
          />
          <TextField
            {...form.field('phone')}
            label={t('settings.profile.phone')}
            optional
            keyboardType="phone-pad"
            autoComplete="tel"
          />
          <TextField {...form.field('qq')} label="QQ" optional keyboardType="number-pad" />
        </SentFields>
        <Button disabled={upload.isPending} loading={form.running} onPress={form.submit}>
          {t('settings.profile.save')}
        </Button>
        <FailureText error={form.error} fallback={t('settings.profile.saveFailed')} />
      </SurfaceCard>
    </>
  );
}

import { uploadCommonImage } from '@/frame/api/uploads';
import { useSessionStore } from '@/frame/session';
import { useI18n } from '@/i18n/i18n';
import { AppText } from '@/ui/AppText';
import { Button } from '@/ui/Button';
import { FailureText } from '@/ui/FailureText';
import { PhotoField } from '@/ui/PhotoField';
import { SentFields } from '@/ui/SentFields';
import { SurfaceCard } from '@/ui/SurfaceCard';
import { TextField } from '@/ui/TextField';
import { useForm } from '@/ui/useForm';
import { usePhotoUpload } from '@/ui/usePhotoUpload';
import { personName } from './profileCard';
import { profileBody, profileDraft, profileProblem } from './profileRules';
import { saveProfile } from './saveProfile';

export function BasicProfilePanel() {
  const { t } = useI18n();
  const account = useSessionStore((session) => session.account);
  const form = useForm({
    filled: profileDraft(account),
    lateCheck: (draft) => profileProblem(profileBody(draft), t),
    body: profileBody,
    name: ['profile-save'],
    run: saveProfile,
    refresh: [],
    about: [t('settings.tile.profile')],
    success: { title: t('settings.profile.savedTitle'), message: t('settings.profile.savedMessage') },
  });
  const { avatar, nickname } = form.values;

  const upload = usePhotoUpload({
    upload: uploadCommonImage,
    quality: 0.9,
    square: true,
    texts: {
      refused: t('settings.profile.photoPermissionRequired'),
      nothing: t('settings.profile.noImageSelected'),
      chooseFailed: t('settings.profile.avatarChooseFailed'),
      uploadFailed: t('settings.profile.avatarUploadFailed'),
    },
    onUploaded: ({ url }) => form.change({ avatar: url }),
  });
  const name = nickname.trim() || personName(account, t);

  return (
    <SurfaceCard>
      <SentFields sent={form.sent}>
        <TextField {...form.field('nickname')} label={t('settings.profile.nickname')} optional />
        <PhotoField
          label={t('settings.profile.avatar')}
          photos={avatar.trim() ? [avatar.trim()] : []}
          upload={upload}
          onRemove={() => form.change({ avatar: '' })}
          placeholder={
            <AppText size="2xl" weight="bold" color="accent">
              {Array.from(name)[0]?.toUpperCase()}
            </AppText>
          }
          chooseLabel={t('settings.profile.chooseImage')}
          replaceLabel={t('settings.profile.replaceImage')}
          removeLabel={t('settings.profile.clearAvatar')}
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
      <Button disabled={upload.waiting.length > 0} loading={form.running} onPress={form.submit}>
        {t('settings.profile.save')}
      </Button>
      <FailureText error={form.error} fallback={t('settings.profile.saveFailed')} />
    </SurfaceCard>
  );
}

import type { Account, ProfileBody } from '@/frame/api/account';
import { display } from '@/frame/values';
import type { Translate } from '@/i18n/i18n';
import type { Notice } from '@/ui/dialogs';

export function profileDraft(account: Account | null): ProfileBody {
  return {
    avatar: display(account?.avatar, ''),
    email: display(account?.email, ''),
    nickname: display(account?.nickname, ''),
    phone: display(account?.phone, ''),
    qq: display(account?.qq, ''),
  };
}

/** All five texts are always sent; an empty one empties the field. */
export function profileBody(draft: ProfileBody): ProfileBody {
  return {
    avatar: draft.avatar.trim(),
    email: draft.email.trim(),
    nickname: draft.nickname.trim(),
    phone: draft.phone.trim(),
    qq: draft.qq.trim(),
  };
}

export function profileProblem({ qq, avatar }: ProfileBody, t: Translate): Notice | undefined {
  if (qq && !/^[0-9]{5,11}$/.test(qq)) return { title: t('settings.profile.qqInvalid') };
  if (avatar && !/^https:\/\/\S+$/i.test(avatar)) return { title: t('settings.profile.avatarUrlInvalid') };
  return undefined;
}

export type PasswordDraft = { current: string; next: string; confirmation: string };

export function passwordProblem({ current, next, confirmation }: PasswordDraft, t: Translate): Notice | undefined {
  if (!current || !next || !confirmation) return { title: t('settings.password.incomplete') };
  if (next.length < 6) return { title: t('settings.password.minLength') };
  if (next !== confirmation) return { title: t('settings.password.mismatch') };
  return undefined;
}

import type { Account, ProfileBody } from '@/frame/api/account';
import { display } from '@/frame/values';
import type { Problem } from '@/ui/useWrite';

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

export function profileProblem({ qq, avatar }: ProfileBody): Problem | undefined {
  if (qq && !/^[0-9]{5,11}$/.test(qq)) return ['settings.profile.qqInvalid'];
  if (avatar && !/^https:\/\/\S+$/i.test(avatar)) return ['settings.profile.avatarUrlInvalid'];
  return undefined;
}

export type PasswordDraft = { current: string; next: string; confirmation: string };

export function passwordProblem({ current, next, confirmation }: PasswordDraft): Problem | undefined {
  if (!current || !next || !confirmation) return ['settings.password.incomplete'];
  if (next.length < 6) return ['settings.password.minLength'];
  if (next !== confirmation) return ['settings.password.mismatch'];
  return undefined;
}

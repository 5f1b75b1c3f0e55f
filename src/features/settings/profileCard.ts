import type { Account, TenantRecord } from '@/frame/api/account';
import { display } from '@/frame/values';
import type { Translate } from '@/i18n/i18n';

export const personName = (account: Account | null, t: Translate): string =>
  display(account?.nickname, '') || display(account?.username, '') || t('settings.profile.staff');

/** What the card tells about the signed-in person; everything may be missing. */
export function profileFacts(account: Account | null, tenant: TenantRecord | null, t: Translate) {
  const roles = Array.isArray(account?.roles) ? account.roles : [];
  const roleLabels = roles.map((role) => display(role?.name, '') || display(role?.value, '')).filter(Boolean);
  return {
    name: personName(account, t),
    roleBadge: roleLabels[0] ?? t('settings.profile.staff'),
    roleSummary: roleLabels.join(' / ') || t('settings.profile.displayOnlyRole'),
    tenantLine: tenant?.name ?? t('settings.tenantFallback', { tenantId: display(account?.tenantId) }),
  };
}

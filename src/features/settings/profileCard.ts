import type { Account, TenantRecord } from '@/frame/api/account';
import type { Translate } from '@/i18n/i18n';

/** What the card tells about the signed-in person; everything may be missing. */
export function profileFacts(account: Account | null, tenant: TenantRecord | null, t: Translate) {
  const roles = Array.isArray(account?.roles) ? account.roles : [];
  const roleLabels = roles.map((role) => role?.name || role?.value).filter(Boolean);
  return {
    name: account?.nickname || account?.username || t('settings.profile.staff'),
    roleBadge: roleLabels[0] ?? t('settings.profile.staff'),
    roleSummary: roleLabels.join(' / ') || t('settings.profile.displayOnlyRole'),
    tenantLine: tenant?.name ?? t('settings.tenantFallback', { tenantId: account?.tenantId ?? '-' }),
  };
}

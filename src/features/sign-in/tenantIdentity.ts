import type { TenantRecord } from '@/frame/api/account';
import { display } from '@/frame/values';

export function resolveTenantBrandName(tenant: TenantRecord | null): string | undefined {
  return display(tenant?.platformName, '').trim() || display(tenant?.name, '').trim() || undefined;
}

/** The address of the company's logo: a full link, or a path on the API server. */
export function resolveTenantLogoUrl(tenant: TenantRecord | null, baseUrl: string): string {
  const logo = display(tenant?.logo, '').trim();
  if (!logo) return '';
  if (logo.startsWith('//')) return `https:${logo}`;
  if (/^(https?:\/\/|data:|blob:)/i.test(logo)) return logo;
  const root = baseUrl.trim().replace(/\/+$/, '');
  if (!root) return logo;
  if (logo.startsWith('/api/')) return root.replace(/\/api$/, '') + logo;
  return `${root}/${logo.replace(/^\/+/, '')}`;
}

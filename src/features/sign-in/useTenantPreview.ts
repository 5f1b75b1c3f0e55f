import { useEffect, useRef, useState } from 'react';
import { getTenantByCode } from '@/frame/api/account';
import { resolveTenantBrandName, resolveTenantLogoUrl } from './tenantIdentity';

export type TenantPreview = {
  loading: boolean;
  matched: boolean;
  logoUrl: string;
  name?: string;
  resolvedCode: string;
};

const empty: TenantPreview = { loading: false, matched: false, logoUrl: '', resolvedCode: '' };
const delayMs = 420;

/** The company behind the typed code, looked up once the typing pauses; only the newest answer counts. */
export function useTenantPreview(tenantCode: string, baseUrl: string): TenantPreview {
  const [preview, setPreview] = useState(empty);
  const newest = useRef(0);

  useEffect(() => {
    const lookUp = async () => {
      const code = tenantCode.trim();
      const number = ++newest.current;
      if (!code || !baseUrl) {
        setPreview(empty);
        return;
      }
      setPreview({ ...empty, loading: true, resolvedCode: code });
      const found = await getTenantByCode(code, baseUrl).then(
        (tenant) => ({
          matched: true,
          logoUrl: resolveTenantLogoUrl(tenant, baseUrl),
          name: resolveTenantBrandName(tenant),
        }),
        () => null,
      );
      if (number === newest.current) setPreview({ ...empty, ...found, resolvedCode: code });
    };
    const timer = setTimeout(lookUp, delayMs);
    return () => clearTimeout(timer);
  }, [tenantCode, baseUrl]);

  return preview;
}

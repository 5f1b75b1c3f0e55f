import { useEffect, useRef, useState } from 'react';
import { getTenantByCode } from '@/frame/api/account';
import { isLost } from '@/frame/restClient';
import { useNetworkReturn } from '@/ui/useOnline';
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
  const unanswered = useRef(false);
  const [attempt, setAttempt] = useState(0);
  useNetworkReturn(() => {
    if (unanswered.current) setAttempt(attempt + 1);
  });

  useEffect(() => {
    const lookUp = async () => {
      const code = tenantCode.trim();
      const number = ++newest.current;
      unanswered.current = false;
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
        (failure: unknown) => (isLost(failure) ? undefined : {}),
      );
      if (number !== newest.current) return;
      unanswered.current = !found;
      setPreview(found ? { ...empty, ...found, resolvedCode: code } : empty);
    };
    const timer = setTimeout(lookUp, delayMs);
    return () => clearTimeout(timer);
  }, [tenantCode, baseUrl, attempt]);

  return preview;
}

import { useEffect, useState } from 'react';
import { useI18n } from '@/i18n/i18n';
import { useOnline } from './useOnline';

/** Until then, the busy button says enough. */
const patienceMs = 5000;

/** What to say of a write that takes long: it waits for the network, or a large photo is on its way. */
export function useSendingState(sending: boolean): string | undefined {
  const { t } = useI18n();
  const online = useOnline();
  const [takesLong, setTakesLong] = useState(false);
  useEffect(() => {
    if (!sending) return;
    const timer = setTimeout(() => setTakesLong(true), patienceMs);
    return () => {
      clearTimeout(timer);
      setTakesLong(false);
    };
  }, [sending]);
  if (!sending) return undefined;
  if (!online) return t('details.common.waitsForNetwork');
  return takesLong ? t('details.common.beingSent') : undefined;
}

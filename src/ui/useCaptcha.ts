import { useEffect, useRef, useState } from 'react';
import { getLoginCaptcha } from '@/frame/api/account';
import { captchaDataUrlToXml } from '@/frame/captcha';
import { translateApp } from '@/i18n/i18n';
import type { MessageKey } from '@/i18n/messages';
import { notify } from './dialogs';
import { errorText } from './errorText';
import { useNetworkReturn } from './useOnline';

type Options = {
  baseUrl: string;
  /** Runs for each new captcha: the typed answer is worthless then. */
  onNew: () => void;
  /** Shown when no captcha comes; the message only where nobody gave a reason. */
  failure: { title: MessageKey; message: MessageKey };
};

/** The picture whose characters prove a person. */
export function useCaptcha({ baseUrl, onNew, failure }: Options) {
  const [captcha, setCaptcha] = useState<{ id: string; picture: string } | null>(null);
  const [loading, setLoading] = useState(false);
  const missing = useRef(false);
  const shown = useRef(true);
  useEffect(() => {
    shown.current = true;
    return () => {
      shown.current = false;
    };
  }, []);

  const load = async (tellsFailure: boolean) => {
    if (!baseUrl) return notifyServiceMissing();
    setLoading(true);
    missing.current = false;
    try {
      const { id, img } = await getLoginCaptcha(baseUrl);
      setCaptcha({ id, picture: captchaDataUrlToXml(img) });
      setLoading(false);
      onNew();
    } catch (error) {
      missing.current = true;
      // The network may come back while the failure is being read.
      setLoading(false);
      if (!shown.current || !tellsFailure) return;
      await notify({
        title: translateApp(failure.title),
        message: errorText(error, translateApp(failure.message)),
      });
    }
  };

  const refresh = () => load(true);

  // Nobody has pressed anything, and a network that comes and goes would pile up a dialog each time.
  useNetworkReturn(() => {
    if (missing.current) void load(false);
  });

  return { captcha, loading, refresh };
}

/** The app was built without the address of a server. */
export function notifyServiceMissing(): Promise<void> {
  return notify({
    title: translateApp('auth.errors.serviceUnavailable'),
    message: translateApp('auth.errors.serviceConfigMissing'),
  });
}

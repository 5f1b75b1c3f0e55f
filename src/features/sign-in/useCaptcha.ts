import { useEffect, useRef, useState } from 'react';
import { getLoginCaptcha } from '@/frame/api/account';
import { captchaDataUrlToXml } from '@/frame/captcha';
import { translateApp } from '@/i18n/i18n';
import { notify } from '@/ui/dialogs';
import { errorText } from '@/ui/errorText';

type Captcha = { id: string; picture: string };

/** The picture whose characters prove a person. Each new one makes the typed answer worthless. */
export function useCaptcha(baseUrl: string, onNew: () => void) {
  const [captcha, setCaptcha] = useState<Captcha | null>(null);
  const [loading, setLoading] = useState(false);
  const shown = useRef(true);
  useEffect(() => {
    shown.current = true;
    return () => {
      shown.current = false;
    };
  }, []);

  const refresh = async () => {
    if (!baseUrl) return notifyServiceMissing();
    setLoading(true);
    try {
      const { id, img } = await getLoginCaptcha(baseUrl);
      setCaptcha({ id, picture: captchaDataUrlToXml(img) });
      onNew();
    } catch (error) {
      if (!shown.current) return;
      await notify({
        title: translateApp('auth.errors.captchaLoadFailed'),
        message: errorText(error, translateApp('auth.errors.tryLaterContactAdmin')),
      });
    } finally {
      setLoading(false);
    }
  };

  return { captcha, loading, refresh };
}

export function notifyServiceMissing(): Promise<void> {
  return notify({
    title: translateApp('auth.errors.serviceUnavailable'),
    message: translateApp('auth.errors.serviceConfigMissing'),
  });
}

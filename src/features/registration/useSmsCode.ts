import { useEffect, useRef, useState } from 'react';
import { sendRegistrationVerificationCode } from '@/frame/api/registration';
import { useI18n } from '@/i18n/i18n';
import { notify } from '@/ui/dialogs';
import { useCaptcha } from '@/ui/useCaptcha';
import { codeRequestProblem, failureText } from './registrationRules';

const resendMs = 60_000;

/** Has a code sent to the phone, once a minute at most. Each captcha serves one request. */
export function useSmsCode(phone: string, baseUrl: string) {
  const { t } = useI18n();
  const [answer, setAnswer] = useState('');
  const [sending, setSending] = useState(false);
  const [seconds, setSeconds] = useState(0);
  const lockedUntil = useRef(0);
  const captcha = useCaptcha({
    baseUrl,
    onNew: () => setAnswer(''),
    failure: {
      title: 'auth.registration.alerts.captchaLoadFailedTitle',
      message: 'auth.registration.alerts.tryLater',
    },
  });

  const waiting = seconds > 0;
  useEffect(() => {
    if (!waiting) return;
    // A phone stops the timer while the SMS is being read.
    const timer = setInterval(() => setSeconds(secondsUntil(lockedUntil.current)), 1000);
    return () => clearInterval(timer);
  }, [waiting]);

  const send = async () => {
    // The keyboard's own button knows no disabled state.
    if (Date.now() < lockedUntil.current) return;
    const id = captcha.captcha?.id;
    const problem = codeRequestProblem(phone, Boolean(id), answer, t);
    if (!id || problem) return problem && notify(problem);
    lockedUntil.current = Infinity;
    setSending(true);
    try {
      await sendRegistrationVerificationCode({ captchaId: id, phone, verifyCode: answer }, baseUrl);
      lockedUntil.current = Date.now() + resendMs;
      setSeconds(secondsUntil(lockedUntil.current));
      void notify({
        title: t('auth.registration.alerts.codeSentTitle'),
        message: t('auth.registration.alerts.codeSentMessage'),
      });
    } catch (error) {
      lockedUntil.current = 0;
      void notify({ title: t('auth.registration.alerts.smsFailedTitle'), message: failureText(error, t) });
    }
    setSending(false);
    await captcha.refresh();
  };

  return { captcha, answer, setAnswer, seconds, sending, send };
}

const secondsUntil = (time: number) => Math.max(0, Math.ceil((time - Date.now()) / 1000));

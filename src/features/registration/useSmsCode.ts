import { useEffect, useState } from 'react';
import { sendRegistrationVerificationCode } from '@/frame/api/registration';
import { useI18n } from '@/i18n/i18n';
import { notify } from '@/ui/dialogs';
import { useCaptcha } from '@/ui/useCaptcha';
import { codeRequestProblem, failureText } from './registrationRules';

const resendSeconds = 60;

/** Has a code sent to the phone, once a minute at most. Each captcha serves one request. */
export function useSmsCode(phone: string, baseUrl: string) {
  const { t } = useI18n();
  const [answer, setAnswer] = useState('');
  const [sending, setSending] = useState(false);
  const [seconds, setSeconds] = useState(0);
  const captcha = useCaptcha({
    baseUrl,
    onNew: () => setAnswer(''),
    failure: {
      title: 'auth.registration.alerts.captchaLoadFailedTitle',
      message: 'auth.registration.alerts.tryLater',
    },
  });

  useEffect(() => {
    if (seconds === 0) return;
    const timer = setTimeout(() => setSeconds(seconds - 1), 1000);
    return () => clearTimeout(timer);
  }, [seconds]);

  const send = async () => {
    const id = captcha.captcha?.id;
    const problem = codeRequestProblem(phone, Boolean(id), answer, t);
    if (!id || problem) return problem && notify(problem);
    setSending(true);
    try {
      await sendRegistrationVerificationCode({ captchaId: id, phone, verifyCode: answer }, baseUrl);
      setSeconds(resendSeconds);
      void notify({
        title: t('auth.registration.alerts.codeSentTitle'),
        message: t('auth.registration.alerts.codeSentMessage'),
      });
    } catch (error) {
      void notify({ title: t('auth.registration.alerts.smsFailedTitle'), message: failureText(error, t) });
    }
    setSending(false);
    await captcha.refresh();
  };

  return { captcha, answer, setAnswer, seconds, sending, send };
}

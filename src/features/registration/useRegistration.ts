import { useEffect, useEffectEvent, useRef, useState } from 'react';
import {
  beginRegistrationSupplement,
  getRegistrationOptions,
  getRegistrationStatus,
  submitRegistration,
  supplementRegistration,
  uploadRegistrationAttachment,
  verifyRegistrationPhone,
  withdrawRegistration,
  type RegistrationApplication,
  type RegistrationAttachmentKind,
  type RegistrationOptions,
} from '@/frame/api/registration';
import type { PickedAsset } from '@/frame/api/uploads';
import { appEnv } from '@/frame/environment';
import { isUnanswered } from '@/frame/restClient';
import { useI18n } from '@/i18n/i18n';
import type { MessageKey } from '@/i18n/messages';
import { choosePhoto } from '@/platform/photoLibrary';
import { getSecureItem } from '@/platform/secureStorage';
import { ask, notify } from '@/ui/dialogs';
import { awaitsApplicant, statusOf, takesNew } from './applicationStatuses';
import {
  deleteDraft,
  emptyForm,
  readDraft,
  registrationDraftKey,
  useDraftWriter,
  type RegistrationForm,
  type VerifiedPhone,
} from './registrationDraft';
import {
  agreementsProblem,
  buildPayload,
  certificateLabels,
  failureText,
  inCapitals,
  isRefusal,
  materialsProblem,
  verificationProblem,
} from './registrationRules';
import { useSmsCode } from './useSmsCode';

export type Step = 'phone' | 'materials' | 'confirm' | 'status';

const start = {
  current: 'phone' as Step,
  phone: '',
  smsCode: '',
  verified: null as VerifiedPhone | null,
  /** The SMS code that has verified the phone, until the status of its application is known. */
  usedCode: '',
  form: emptyForm,
  /** The certificates that were uploaded in this visit. */
  uploaded: [] as RegistrationAttachmentKind[],
  application: {} as RegistrationApplication,
  /** Set from the start of a supplement until it is handed in. */
  supplementApplicationNo: '',
};

export type Registration = ReturnType<typeof useRegistration>;

/** The applicant's step and data, and the actions that lead to the next step. */
export function useRegistration() {
  const { t } = useI18n();
  const baseUrl = appEnv.apiBaseUrl;
  const [options, setOptions] = useState<RegistrationOptions | null>(null);
  const [opening, setOpening] = useState(true);
  const [progress, setProgress] = useState(start);
  const [running, setRunning] = useState(0);
  const [uploadingKind, setUploadingKind] = useState<RegistrationAttachmentKind | null>(null);
  const uploading = useRef(false);
  const newestStatus = useRef(0);

  const { phone, smsCode, verified, usedCode, form, uploaded, application, supplementApplicationNo } = progress;
  const token = verified?.registrationToken ?? '';
  const applicationNo = application.applicationNo ?? '';
  const sms = useSmsCode(phone, baseUrl);
  const discardDraft = useDraftWriter(verified, form);

  const change = (next: Partial<typeof start>) => setProgress((now) => ({ ...now, ...next }));
  const patchForm = (next: Partial<RegistrationForm>) =>
    setProgress((now) => ({ ...now, form: { ...now.form, ...next } }));
  const tell = (title: MessageKey, error: unknown, silent?: MessageKey) =>
    void notify({ title: t(title), message: failureText(error, t, silent) });

  /** Shows why the action failed, and leaves everything as it was. */
  const attempt = async (failure: MessageKey, action: () => Promise<void>, silent?: MessageKey) => {
    setRunning((count) => count + 1);
    try {
      await action();
    } catch (error) {
      tell(failure, error, silent);
    }
    setRunning((count) => count - 1);
  };

  const resume = async (isShown: () => boolean) => {
    const [policy, stored] = await Promise.all([getRegistrationOptions(baseUrl), getSecureItem(registrationDraftKey)]);
    if (!isShown()) return;
    setOptions(policy ?? {});
    const draft = readDraft(stored);
    if (!draft) return;
    const restored = { phone: draft.phone, verified: draft, form: draft.form };
    try {
      const found = (await getRegistrationStatus(draft.registrationToken, baseUrl)) ?? {};
      if (found.status === 'DRAFT') change({ ...restored, current: 'materials' });
      else change({ ...restored, current: 'status', application: found });
    } catch (error) {
      if (!isShown()) return;
      if (isRefusal(error)) return deleteDraft();
      // The application isn't lost, and neither is what was entered: the server just can't say now.
      change(restored);
      tell('auth.registration.alerts.statusFailedTitle', error);
    }
  };
  const open = useEffectEvent(async (isShown: () => boolean) => {
    void sms.captcha.refresh();
    if (baseUrl) {
      await resume(isShown).catch((error: unknown) => {
        if (isShown()) tell('auth.registration.alerts.registrationUnavailableTitle', error);
      });
    }
    setOpening(false);
  });
  useEffect(() => {
    let shown = true;
    const timer = setTimeout(() => void open(() => shown), 0);
    return () => {
      shown = false;
      clearTimeout(timer);
    };
  }, []);

  const verifyPhone = async () => {
    const problem = verificationProblem(phone, smsCode, t);
    if (problem) return notify(problem);
    const wrongCode = 'auth.registration.alerts.phoneVerifyFailedMessage';
    const proveNumber = async () => {
      const reply = await verifyRegistrationPhone({ code: smsCode, phone }, baseUrl);
      const registrationToken = reply?.registrationToken;
      if (!registrationToken) throw new Error(t(wrongCode));
      // Another phone is another application, whose certificates aren't there yet.
      setProgress((now) => ({
        ...now,
        verified: { phone, registrationToken },
        usedCode: smsCode,
        form: { ...now.form, legalPhone: phone },
        uploaded: now.verified?.phone === phone ? now.uploaded : [],
      }));
      return registrationToken;
    };
    const verify = async () => {
      // A code serves once: where only the status was missing, the next press reads that alone.
      const isProven = verified?.phone === phone && usedCode === smsCode;
      const registrationToken = isProven ? token : await proveNumber();
      // The application may have been handed in on another device, or while the server couldn't say so.
      await attempt('auth.registration.alerts.statusFailedTitle', async () => {
        const found = await getRegistrationStatus(registrationToken, baseUrl).catch((error: unknown) => {
          if (isRefusal(error)) return null;
          throw error;
        });
        if (!found || takesNew(found)) change({ current: 'materials', usedCode: '' });
        else change({ current: 'status', application: found, usedCode: '' });
      });
    };
    await attempt('auth.registration.alerts.phoneVerifyFailedTitle', verify, wrongCode);
  };

  const upload = async (kind: RegistrationAttachmentKind, photo: PickedAsset) => {
    uploading.current = true;
    setUploadingKind(kind);
    await uploadRegistrationAttachment(kind, photo, token, baseUrl).finally(() => {
      uploading.current = false;
      setUploadingKind(null);
    });
    // The picture belongs to the phone number for which it was picked.
    setProgress((now) => (now.verified === verified ? { ...now, uploaded: [...now.uploaded, kind] } : now));
  };

  const pickAndUpload = async (kind: RegistrationAttachmentKind) => {
    if (!token) return;
    try {
      const choice = await choosePhoto({ quality: 0.95 });
      if (choice.outcome === 'refused') throw new Error('REGISTRATION_PHOTO_PERMISSION_DENIED');
      // Two fast taps open two pickers.
      if (choice.outcome === 'chosen' && !uploading.current) await upload(kind, choice.photo);
    } catch (error) {
      const title = t('auth.registration.alerts.uploadFailedTitle', { label: t(certificateLabels[kind]) });
      await notify({ title, message: failureText(error, t) });
    }
  };

  const reviewMaterials = () => {
    const problem = materialsProblem(form, uploaded, t);
    if (problem) return void notify(problem);
    patchForm({ unifiedCreditCode: inCapitals(form.unifiedCreditCode) });
    change({ current: 'confirm' });
  };

  /**
   * The application, if the server has it: the answer to this try or to an earlier one was lost, and the server refuses
   * a second. Otherwise fails as before.
   */
  const findTaken = async (failure: unknown) => {
    const found = await getRegistrationStatus(token, baseUrl).catch(() => null);
    // A status that the app doesn't know can't turn a refusal into a success.
    const isKnown = found && statusOf(found).label;
    if (isKnown && !(supplementApplicationNo ? awaitsApplicant(found) : takesNew(found))) return found;
    throw isUnanswered(failure) ? new Error(t('auth.registration.alerts.tryLater')) : failure;
  };

  const submit = async () => {
    const problem = agreementsProblem(form, t);
    if (problem) return notify(problem);
    await attempt('auth.registration.alerts.submitFailedTitle', async () => {
      const body = buildPayload(form, options ?? {}, token);
      const sent = supplementApplicationNo
        ? supplementRegistration(supplementApplicationNo, body, baseUrl)
        : submitRegistration(body, baseUrl);
      const taken = await sent.catch(findTaken);
      change({ current: 'status', application: taken ?? {}, supplementApplicationNo: '' });
    });
  };

  const refreshStatus = () =>
    attempt('auth.registration.alerts.statusFailedTitle', async () => {
      const read = ++newestStatus.current;
      const found = await getRegistrationStatus(token, baseUrl);
      if (read === newestStatus.current) change({ application: found ?? {} });
    });

  const beginSupplement = async () => {
    if (!applicationNo) return;
    await attempt('auth.registration.alerts.supplementFailedTitle', async () => {
      await beginRegistrationSupplement(applicationNo, token, baseUrl);
      patchForm({ privacyAccepted: false, truthStatementAccepted: false });
      change({ current: 'materials', uploaded: [], supplementApplicationNo: applicationNo });
    });
  };

  const confirmWithdraw = async () => {
    if (!applicationNo) return;
    const confirmed = await ask({
      title: t('auth.registration.alerts.withdrawTitle'),
      message: t('auth.registration.alerts.withdrawMessage'),
      cancelLabel: t('auth.registration.alerts.withdrawCancel'),
      confirmLabel: t('auth.registration.alerts.withdrawConfirm'),
      destructive: true,
    });
    if (!confirmed) return;
    await attempt('auth.registration.alerts.withdrawFailedTitle', async () => {
      await withdrawRegistration(applicationNo, token, baseUrl);
      await refreshStatus();
    });
  };

  const startAnotherApplication = async () => {
    const discarded = await discardDraft().then(
      () => true,
      () => false,
    );
    if (!discarded) return notify({ title: t('common.operationFailed') });
    setProgress(start);
    await sms.captcha.refresh();
  };

  return {
    ...progress,
    options,
    opening,
    busy: running > 0,
    uploadingKind,
    sms,
    change,
    patchForm,
    verifyPhone,
    pickAndUpload,
    reviewMaterials,
    submit,
    refreshStatus,
    beginSupplement,
    confirmWithdraw,
    startAnotherApplication,
  };
}

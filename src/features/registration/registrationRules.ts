import type {
  ApplicantType,
  RegistrationAttachmentKind,
  RegistrationBody,
  RegistrationOptions,
} from '@/frame/api/registration';
import { entryOf } from '@/frame/codes';
import { ApiError, isUnanswered } from '@/frame/restClient';
import { asArray } from '@/frame/values';
import type { Translate } from '@/i18n/i18n';
import type { MessageKey } from '@/i18n/messages';
import type { Notice } from '@/ui/dialogs';
import { errorText } from '@/ui/errorText';
import type { RegistrationForm } from './registrationDraft';

const isMobileNumber = (phone: string) => /^1[3-9]\d{9}$/.test(phone);
const isIdNumber = (text: string) => /^\d{17}[\dXx]$/.test(text.trim());
// Without the letters that are easily taken for digits or for each other.
const isCreditCode = (text: string) => /^[0-9A-HJ-NPQRTUWXY]{18}$/.test(inCapitals(text));
export const inCapitals = (text: string) => text.trim().toUpperCase();

export const certificateLabels: Record<RegistrationAttachmentKind, MessageKey> = {
  BUSINESS_LICENSE: 'auth.registration.upload.businessLicense',
  LEGAL_ID_FRONT: 'auth.registration.upload.legalIdFront',
  LEGAL_ID_BACK: 'auth.registration.upload.legalIdBack',
  AGENT_ID_FRONT: 'auth.registration.upload.agentIdFront',
  AGENT_ID_BACK: 'auth.registration.upload.agentIdBack',
};

export const applicantTitles: Record<ApplicantType, MessageKey> = {
  LEGAL_PERSON: 'auth.registration.applicant.legalTitle',
  AGENT: 'auth.registration.applicant.agentTitle',
};

const companyCertificates: RegistrationAttachmentKind[] = ['BUSINESS_LICENSE', 'LEGAL_ID_FRONT', 'LEGAL_ID_BACK'];

const requiredCertificates: Record<ApplicantType, RegistrationAttachmentKind[]> = {
  LEGAL_PERSON: companyCertificates,
  AGENT: [...companyCertificates, 'AGENT_ID_FRONT', 'AGENT_ID_BACK'],
};

/** What has to be corrected before an SMS code is sent; it costs money, so a picture asks for a person first. */
export function codeRequestProblem(phone: string, hasCaptcha: boolean, answer: string, t: Translate) {
  if (!isMobileNumber(phone)) return problem('phoneInvalid', t);
  if (!hasCaptcha || answer.length !== 4) return problem('captchaRequired', t);
}

export function verificationProblem(phone: string, smsCode: string, t: Translate): Notice | undefined {
  if (!isMobileNumber(phone) || smsCode.length < 4) return problem('verifyIncomplete', t);
}

/** The first thing to correct in the applicant's data and certificates. */
export function materialsProblem(
  form: RegistrationForm,
  uploaded: readonly RegistrationAttachmentKind[],
  t: Translate,
): Notice | undefined {
  if (!form.companyName.trim() || !isCreditCode(form.unifiedCreditCode)) return problem('companyInvalid', t);
  if (!form.businessAddress.trim() || !form.legalName.trim() || !isIdNumber(form.legalIdNumber)) {
    return problem('legalInvalid', t);
  }
  if (!isMobileNumber(form.legalPhone)) return problem('legalPhoneInvalid', t);
  if (form.applicantType === 'AGENT' && (!form.agentName.trim() || !isIdNumber(form.agentIdNumber))) {
    return problem('agentInvalid', t);
  }
  const missing = requiredCertificates[form.applicantType].filter((kind) => !uploaded.includes(kind));
  if (missing.length === 0) return undefined;
  const list = missing.map((kind) => t(certificateLabels[kind])).join(t('auth.registration.upload.listSeparator'));
  return {
    title: t('auth.registration.alerts.uploadsMissingTitle'),
    message: t('auth.registration.alerts.uploadsMissingMessage', { list }),
  };
}

export function agreementsProblem(form: RegistrationForm, t: Translate): Notice | undefined {
  if (!form.privacyAccepted || !form.truthStatementAccepted) return problem('agreementRequired', t);
}

type Problem =
  | 'phoneInvalid'
  | 'captchaRequired'
  | 'verifyIncomplete'
  | 'companyInvalid'
  | 'legalInvalid'
  | 'legalPhoneInvalid'
  | 'agentInvalid'
  | 'agreementRequired';

const problem = (name: Problem, t: Translate): Notice => ({
  title: t(`auth.registration.alerts.${name}Title`),
  message: t(`auth.registration.alerts.${name}Message`),
});

/** The two agreements that an applicant accepts. */
export function agreementsOf(options: RegistrationOptions) {
  const ofType = (type: string) => asArray(options.agreements).find(({ agreementType }) => agreementType === type);
  return { privacy: ofType('PRIVACY_POLICY'), truth: ofType('TRUTH_STATEMENT') };
}

/** The request's body, also when more is handed in later. */
export function buildPayload(
  form: RegistrationForm,
  options: RegistrationOptions,
  registrationToken: string,
): RegistrationBody {
  const { policy } = options;
  const { privacy, truth } = agreementsOf(options);
  if (!policy || !privacy || !truth) throw new Error('REGISTRATION_POLICY_MISSING');
  const byAgent = form.applicantType === 'AGENT';
  return {
    agentIdNumber: byAgent ? inCapitals(form.agentIdNumber) : undefined,
    agentName: byAgent ? form.agentName.trim() : undefined,
    applicantType: form.applicantType,
    businessAddress: form.businessAddress.trim(),
    companyName: form.companyName.trim(),
    legalIdNumber: inCapitals(form.legalIdNumber),
    legalName: form.legalName.trim(),
    legalPhone: form.legalPhone.trim(),
    policyVersion: policy.version,
    privacyAccepted: true,
    privacyVersion: privacy.version,
    registrationToken,
    truthStatementAccepted: true,
    truthStatementVersion: truth.version,
    unifiedCreditCode: inCapitals(form.unifiedCreditCode),
  };
}

const failures: Record<string, MessageKey> = {
  REGISTRATION_ATTACHMENT_TOO_LARGE: 'auth.registration.alerts.uploadTooLarge',
  REGISTRATION_ATTACHMENT_UNSUPPORTED_TYPE: 'auth.registration.alerts.uploadUnsupportedType',
  REGISTRATION_PHOTO_PERMISSION_DENIED: 'auth.registration.alerts.photoPermission',
  REGISTRATION_POLICY_MISSING: 'auth.registration.alerts.materialPolicyMissing',
};

/** The text of a failure for the applicant; `silent` is for a server that gives no reason. */
export function failureText(error: unknown, t: Translate, silent?: MessageKey): string {
  if (isUnanswered(error)) return t('details.unanswered.record');
  const fallback = (error instanceof ApiError && silent) || 'auth.registration.alerts.tryLater';
  const text = errorText(error, t(fallback));
  const known = entryOf(failures, text);
  return known ? t(known) : text;
}

/**
 * Whether the server itself has turned the call down. A bad minute of it, or a page of some gateway, says nothing about
 * the application.
 */
export function isRefusal(error: unknown): boolean {
  if (!(error instanceof ApiError)) return false;
  const answer = error.code ?? error.status ?? 0;
  return answer > 200 && answer !== 408 && answer !== 429 && (answer < 500 || answer > 599);
}

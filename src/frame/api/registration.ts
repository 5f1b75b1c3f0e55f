import { appendFile } from '@/platform/appendFile';
import { apiRequest, type RequestOptions } from '../restClient';
import type { Text } from './fields';
import type { PickedAsset } from './uploads';

/** The client only hands it back. */
type Version = string | number;

export type RegistrationAgreement = {
  /** "PRIVACY_POLICY" or "TRUTH_STATEMENT"; others concern nobody here. */
  agreementType: string;
  title?: Text;
  content?: Text;
  version: Version;
};

export type RegistrationOptions = {
  policy?: { version: Version; reviewSlaText?: Text } | null;
  agreements?: RegistrationAgreement[] | null;
};

export type RegistrationAttachmentKind =
  'BUSINESS_LICENSE' | 'LEGAL_ID_FRONT' | 'LEGAL_ID_BACK' | 'AGENT_ID_FRONT' | 'AGENT_ID_BACK';

export type ApplicantType = 'LEGAL_PERSON' | 'AGENT';

export type RegistrationBody = {
  agentIdNumber?: string;
  agentName?: string;
  applicantType: ApplicantType;
  businessAddress: string;
  companyName: string;
  legalIdNumber: string;
  legalName: string;
  legalPhone: string;
  policyVersion: Version;
  privacyAccepted: true;
  privacyVersion: Version;
  registrationToken: string;
  truthStatementAccepted: true;
  truthStatementVersion: Version;
  unifiedCreditCode: string;
};

/** An application as the server tells it. */
export type RegistrationApplication = {
  applicationNo?: Text;
  status?: Text;
  companyName?: Text;
  /** Words for the applicant; they go before the app's own. */
  message?: Text;
  enterpriseReviewStatus?: Text;
  legalReviewStatus?: Text;
  reason?: Text;
};

export type ActivationResult = { companyName?: Text; tenantCode?: Text };

// An applicant has no account. What they may do hangs on the token that their verified phone got, also where a person of
// another company is signed in on the same device.
const call = <Reply = unknown>(path: string, baseUrl: string, options: RequestOptions = {}) =>
  apiRequest<Reply>(`/commerce/registration/${path}`, { ...options, token: null, baseUrl });

const scene = 'enterprise-registration';
const applicant = (registrationToken: string) => ({ 'X-Registration-Token': registrationToken });
const application = (applicationNo: string) => `applications/${encodeURIComponent(applicationNo)}`;

export const getRegistrationOptions = (baseUrl: string) => call<RegistrationOptions | null>('options', baseUrl);

type CodeRequest = { captchaId: string; phone: string; verifyCode: string };

export const sendRegistrationVerificationCode = ({ captchaId, phone, verifyCode }: CodeRequest, baseUrl: string) =>
  call('verification-code/send', baseUrl, { body: { captchaId, phone, verifyCode, scene }, repeatable: true });

export const verifyRegistrationPhone = ({ code, phone }: { code: string; phone: string }, baseUrl: string) =>
  call<{ registrationToken?: Text } | null>('verification-code/verify', baseUrl, {
    body: { code, phone, scene },
    repeatable: true,
  });

/** Fails with a code of its own for an image that the server wouldn't take; nothing is sent then. */
export async function uploadRegistrationAttachment(
  kind: RegistrationAttachmentKind,
  image: PickedAsset,
  registrationToken: string,
  baseUrl: string,
): Promise<void> {
  const type = certificateType(image);
  if ((image.fileSize ?? image.file?.size ?? 0) > maxBytes) throw new Error('REGISTRATION_ATTACHMENT_TOO_LARGE');
  const body = new FormData();
  appendFile(body, 'file', { uri: image.uri, file: image.file, name: certificateName(image, kind, type), type });
  await call(`attachments/${kind}`, baseUrl, { body, headers: applicant(registrationToken) });
}

export const submitRegistration = (body: RegistrationBody, baseUrl: string) =>
  call<RegistrationApplication | null>('applications', baseUrl, { body });

export const getRegistrationStatus = (registrationToken: string, baseUrl: string) =>
  call<RegistrationApplication | null>('application', baseUrl, { headers: applicant(registrationToken) });

/** Opens an application again whose reviewers have asked for more. */
export const beginRegistrationSupplement = (applicationNo: string, registrationToken: string, baseUrl: string) =>
  call(`${application(applicationNo)}/supplement-session`, baseUrl, { body: { registrationToken } });

export const supplementRegistration = (applicationNo: string, body: RegistrationBody, baseUrl: string) =>
  call<RegistrationApplication | null>(`${application(applicationNo)}/supplement`, baseUrl, {
    method: 'PUT',
    body: { ...body, applicationNo },
  });

export const withdrawRegistration = (applicationNo: string, registrationToken: string, baseUrl: string) =>
  call(`${application(applicationNo)}/withdraw`, baseUrl, { body: { registrationToken } });

type Activation = { passwordEncrypted: string; token: string };

/** `token` is that of the link, which works once. */
export const activateEnterpriseAccount = ({ passwordEncrypted, token }: Activation, baseUrl: string) =>
  call<ActivationResult | null>('activate', baseUrl, { body: { passwordEncrypted, token } });

const maxBytes = 10 * 1024 * 1024;

type CertificateType = 'image/jpeg' | 'image/png';

/** By what the picker says; a phone's own format counts by its name, since the phone hands it out as JPEG. */
function certificateType({ mimeType, fileName, file, uri }: PickedAsset): CertificateType {
  const declared = (mimeType || file?.type || '').toLowerCase();
  if (declared === 'image/jpeg' || declared === 'image/jpg') return 'image/jpeg';
  if (declared === 'image/png') return 'image/png';
  const name = fileName || file?.name || uri;
  if (/\.jpe?g($|[?#])/i.test(name)) return 'image/jpeg';
  if (/\.png($|[?#])/i.test(name)) return 'image/png';
  throw new Error('REGISTRATION_ATTACHMENT_UNSUPPORTED_TYPE');
}

/** The picked name in plain letters, where it ends as the server expects it; else one of our own. */
function certificateName({ fileName, file }: PickedAsset, kind: RegistrationAttachmentKind, type: CertificateType) {
  const ending = type === 'image/png' ? '.png' : '.jpg';
  const name = (fileName ?? file?.name ?? '').trim().replace(/[^A-Za-z0-9._-]/g, '-');
  return name.toLowerCase().endsWith(ending) ? name : `${kind.toLowerCase()}-${Date.now()}${ending}`;
}

import { useEffect, useRef } from 'react';
import type { ApplicantType } from '@/frame/api/registration';
import { deleteSecureItem, setSecureItem } from '@/platform/secureStorage';

export const registrationDraftKey = 'zentrova.erp.staff.registration.v1';

const saveDelayMs = 250;

export type RegistrationForm = {
  agentIdNumber: string;
  agentName: string;
  applicantType: ApplicantType;
  businessAddress: string;
  companyName: string;
  legalIdNumber: string;
  legalName: string;
  legalPhone: string;
  privacyAccepted: boolean;
  truthStatementAccepted: boolean;
  unifiedCreditCode: string;
};

export const emptyForm: RegistrationForm = {
  agentIdNumber: '',
  agentName: '',
  applicantType: 'LEGAL_PERSON',
  businessAddress: '',
  companyName: '',
  legalIdNumber: '',
  legalName: '',
  legalPhone: '',
  privacyAccepted: false,
  truthStatementAccepted: false,
  unifiedCreditCode: '',
};

/** The phone that the applicant has proved to be theirs, and the token that lets them go on. */
export type VerifiedPhone = { phone: string; registrationToken: string };

/** The applicant's progress as the device keeps it. */
type RegistrationDraft = VerifiedPhone & { form: RegistrationForm };

/** Fails for a text that isn't a draft; one without a phone or a token leads nowhere, and counts as none. */
export function readDraft(stored: string | null): RegistrationDraft | undefined {
  const draft = stored === null ? null : (JSON.parse(stored) as Partial<RegistrationDraft> | null);
  if (!draft?.phone || !draft.registrationToken) return undefined;
  const { phone, registrationToken, form } = draft;
  return { form: { ...emptyForm, ...form }, phone, registrationToken };
}

export const deleteDraft = () => deleteSecureItem(registrationDraftKey);

/** Keeps the progress on the device once the typing pauses; returns the function that deletes it. */
export function useDraftWriter(verified: VerifiedPhone | null, form: RegistrationForm): () => Promise<void> {
  const waiting = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => {
    if (!verified) return;
    const { phone, registrationToken } = verified;
    const draft: RegistrationDraft = { form, phone, registrationToken };
    waiting.current = setTimeout(() => {
      setSecureItem(registrationDraftKey, JSON.stringify(draft)).catch(() => undefined);
    }, saveDelayMs);
    return () => clearTimeout(waiting.current);
  }, [verified, form]);

  return () => {
    clearTimeout(waiting.current);
    return deleteDraft();
  };
}

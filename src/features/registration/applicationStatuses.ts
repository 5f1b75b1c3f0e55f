import type { RegistrationApplication } from '@/frame/api/registration';
import { entryOf } from '@/frame/codes';
import type { MessageKey } from '@/i18n/messages';

/** The actions of an applicant besides asking again and going back. */
type Offer = 'supplement' | 'withdraw' | 'restart';

type Status = { label?: MessageKey; description: MessageKey; offers: Offer[]; ended?: boolean };

const submitted = 'auth.registration.statusDescription.submitted';

const statuses: Record<string, Status> = {
  DRAFT: { label: 'auth.registration.status.draft', description: submitted, offers: [] },
  SUBMITTED: { label: 'auth.registration.status.submitted', description: submitted, offers: ['withdraw'] },
  REVIEWING: { label: 'auth.registration.status.reviewing', description: submitted, offers: ['withdraw'] },
  NEEDS_SUPPLEMENT: {
    label: 'auth.registration.status.needsSupplement',
    description: 'auth.registration.statusDescription.needsSupplement',
    offers: ['supplement', 'withdraw'],
  },
  REJECT_PROPOSED: { label: 'auth.registration.status.rejectProposed', description: submitted, offers: ['withdraw'] },
  REJECTED: {
    label: 'auth.registration.status.rejected',
    description: 'auth.registration.statusDescription.rejected',
    offers: ['restart'],
    ended: true,
  },
  WITHDRAWN: {
    label: 'auth.registration.status.withdrawn',
    description: 'auth.registration.statusDescription.withdrawn',
    offers: ['restart'],
    ended: true,
  },
  ACTIVATED: {
    label: 'auth.registration.status.activated',
    description: 'auth.registration.statusDescription.activated',
    offers: [],
  },
};

/** A status that the app doesn't know has no label of its own. */
export const statusOf = ({ status }: RegistrationApplication): Status =>
  entryOf(statuses, status) ?? { description: submitted, offers: [] };

/** Whether the applicant may begin a new application: none was handed in yet, or the last one has come to its end. */
export const takesNew = (application: RegistrationApplication): boolean =>
  application.status === 'DRAFT' || statusOf(application).ended === true;

/** Whether the server waits for the applicant: nothing has been handed in since. */
export const awaitsApplicant = (application: RegistrationApplication): boolean =>
  application.status === 'NEEDS_SUPPLEMENT' || takesNew(application);

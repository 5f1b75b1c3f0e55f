/*
 * Takes a new company from a phone number to an open account. A verified phone gets a token, which
 * applicationOf turns into the one application of that phone; its pictures are uploaded and handIn
 * starts a review that timers carry on. The first review asks for a supplement, the second
 * approves and sends a link with an activation token, which is exchanged for the account together
 * with a password. All progress is held in the maps of this module, so it is gone after a restart.
 */
import { randomUUID } from 'node:crypto';

import { checkCaptcha } from '../captchas';
import type { Companies } from '../companies';
import { registrationTexts as texts } from '../data/registrationTexts';
import { decrypt } from '../passwords';
import { roles } from '../people';
import { get, post, put, refuse, type Call } from '../router';
import { sendSms, smsCode } from '../sms';
import { textOf } from '../values';
import { appText, type Text } from '../words';

/**
 * The status decides which calls are allowed. It runs from DRAFT through SUBMITTED and REVIEWING
 * to NEEDS_SUPPLEMENT, then through SUBMITTED and REVIEWING again to ACTIVATED, which is set on
 * approval, before the account is opened. WITHDRAWN can be reached from the three states between
 * draft and approval.
 */
type Application = {
  phone: string;
  status: 'DRAFT' | 'SUBMITTED' | 'REVIEWING' | 'NEEDS_SUPPLEMENT' | 'WITHDRAWN' | 'ACTIVATED';
  /** The kinds of the certificates that have been uploaded. */
  attachments: Set<string>;
  applicationNo?: string;
  companyName?: string;
  applicant?: string;
  enterpriseReviewStatus?: Text;
  legalReviewStatus?: Text;
  reason?: Text;
};

/** How long the reviewers take for each step. */
const reviewMs = 2000;

/**
 * Keyed by phone number, so a phone has one application at a time.
 */
const applications = new Map<string, Application>();
/**
 * Leads from a registration token to its phone. Several tokens may lead to the same phone, so
 * verifying again carries on with the same application.
 */
const phones = new Map<string, string>();
/**
 * Leads from an activation token to the approved application, until the account is opened.
 */
const activations = new Map<string, Application>();

let lastNumber = 1000;

function applicationOf(token: unknown): Application {
  const phone = phones.get(textOf(token)) ?? refuse(texts.unverified, 403);
  const application = applications.get(phone) ?? { phone, status: 'DRAFT', attachments: new Set() };
  // A draft made just now has to be stored, or the next call would start with another empty one
  // and lose the uploaded kinds.
  applications.set(phone, application);
  return application;
}

/**
 * Hands the application back when its status is one of those given, so that callers can go on with
 * it in the same expression.
 */
const expect = (application: Application, ...states: Application['status'][]) =>
  states.includes(application.status) ? application : refuse(texts.notNow);

/**
 * Leaves out the three named fields and passes on the rest as a new object. A field added to
 * Application is therefore sent to the client unless it is named here too.
 */
const told = ({ phone, attachments, applicant, ...application }: Application) => application;

/** Takes what was handed in, and lets the review go on by itself: the first time it asks for a better picture. */
function handIn(application: Application, { body, headers }: Pick<Call, 'body' | 'headers'>) {
  // An agent needs two more kinds of pictures, five instead of three.
  const agent = body.applicantType === 'AGENT' ? ['AGENT_ID_FRONT', 'AGENT_ID_BACK'] : [];
  const required = ['BUSINESS_LICENSE', 'LEGAL_ID_FRONT', 'LEGAL_ID_BACK', ...agent];
  if (!required.every((kind) => application.attachments.has(kind))) {
    refuse(appText('auth.registration.alerts.uploadsMissingTitle'));
  }
  // This has to be read before the status is overwritten below. Read later it would be false each
  // time, and no application would ever be approved.
  const approves = application.status === 'NEEDS_SUPPLEMENT';
  // The first application gets REG-1001, and a supplement keeps the number it has. The undefined
  // values wipe the results of the review before.
  Object.assign(application, {
    status: 'SUBMITTED',
    applicationNo: application.applicationNo ?? `REG-${++lastNumber}`,
    companyName: textOf(body.companyName),
    applicant: textOf(body.agentName) || textOf(body.legalName),
    enterpriseReviewStatus: undefined,
    legalReviewStatus: undefined,
    reason: undefined,
  } satisfies Partial<Application>);

  // The second timer starts when the first has fired, so the review begins about 2 seconds after
  // handing in and ends after about 4. The caller gets its answer before that, with the status
  // SUBMITTED.
  later(application, 'SUBMITTED', () => {
    application.status = 'REVIEWING';
    later(application, 'REVIEWING', () => {
      application.legalReviewStatus = appText('orders.status.approved');
      if (approves) approve(application, headers.origin);
      else {
        application.status = 'NEEDS_SUPPLEMENT';
        application.enterpriseReviewStatus = appText('auth.registration.status.needsSupplement');
        application.reason = texts.blurred;
      }
    });
  });
  return told(application);
}

/**
 * Runs the step after the delay if the application still has the given status. A waiting timer
 * doesn't keep the process alive, because of unref.
 */
function later(application: Application, status: Application['status'], step: () => void) {
  // It may have been withdrawn meanwhile.
  setTimeout(() => application.status === status && step(), reviewMs).unref();
}

/** The link leads to where the application came from; a phone opens its own app. */
function approve(application: Application, origin = 'zentrova:/') {
  const token = randomUUID();
  activations.set(token, application);
  application.status = 'ACTIVATED';
  // Takes over the text of the legal review, which the timer has to set before it calls this.
  application.enterpriseReviewStatus = application.legalReviewStatus;
  // The default origin ends in one slash because another follows here, which together make the two
  // slashes after a URL scheme.
  sendSms(application.phone, `${application.companyName} can open its account now: ${origin}/activate?token=${token}`);
}

function openAccount({ phone, companyName = '', applicant = '' }: Application, password: string, companies: Companies) {
  let number = 1;
  // Finds the first free code: when new1 and new2 are taken, the company becomes new3.
  while (companies.withCode(`new${number}`)) number++;
  const { code, name, accounts } = companies.openCompany({
    code: `new${number}`,
    name: companyName,
    people: [
      { username: phone, password, nickname: applicant, roles: [roles.admin], permissions: ['*'], does: 'everything' },
    ],
  });
  // The company was opened with the phone as a user name, so the account's own phone field is
  // filled in here.
  for (const account of accounts) account.phone = phone;
  return { companyName: name, tenantCode: code };
}

/**
 * Judges by the first bytes of the content, not by the file's name or stated type. A file that is
 * too short fails, since a missing byte is undefined and equals none of the numbers.
 */
const isPicture = (bytes: Uint8Array) =>
  [
    [0xff, 0xd8, 0xff],
    [0x89, 0x50, 0x4e, 0x47],
  ].some((start) => start.every((byte, index) => bytes[index] === byte));

const root = '/commerce/registration';

export const routes = [
  get(`${root}/options`, 'anybody', () => ({
    policy: { version: 3, reviewSlaText: texts.reviewTime },
    agreements: [
      {
        agreementType: 'PRIVACY_POLICY',
        title: appText('auth.registration.agreements.privacyFallback'),
        content: texts.privacyPolicy,
        version: '2.1',
      },
      {
        agreementType: 'TRUTH_STATEMENT',
        title: appText('auth.registration.agreements.truthFallback'),
        content: texts.truthStatement,
        version: '1.0',
      },
    ],
  })),
  post(`${root}/verification-code/send`, 'anybody', ({ body }) => {
    checkCaptcha(body);
    sendSms(textOf(body.phone), `Your code is ${smsCode}.`);
  }),
  post(`${root}/verification-code/verify`, 'anybody', ({ body }) => {
    if (textOf(body.code) !== smsCode) refuse(appText('auth.registration.alerts.phoneVerifyFailedMessage'));
    const phone = textOf(body.phone);
    const registrationToken = randomUUID();
    phones.set(registrationToken, phone);
    // A withdrawn application makes room for a new draft; one in any other state is carried on.
    if (applications.get(phone)?.status === 'WITHDRAWN') applications.delete(phone);
    return { registrationToken };
  }),
  post(`${root}/attachments/:kind`, 'anybody', async ({ params, body, headers }) => {
    const application = expect(applicationOf(headers['x-registration-token']), 'DRAFT', 'NEEDS_SUPPLEMENT');
    // The instanceof check comes first, as bytes can be read from a real file only.
    if (!(body.file instanceof File) || !isPicture(await body.file.bytes())) {
      refuse(appText('auth.registration.alerts.uploadUnsupportedType'));
    }
    // Just the kind is noted, and uploading the same kind twice counts once.
    application.attachments.add(params.kind);
  }),
  get(`${root}/application`, 'anybody', ({ headers }) => told(applicationOf(headers['x-registration-token']))),
  post(`${root}/applications`, 'anybody', (call) =>
    handIn(expect(applicationOf(call.body.registrationToken), 'DRAFT'), call),
  ),
  post(`${root}/applications/:no/supplement-session`, 'anybody', ({ body }) => {
    // After this all required kinds have to be uploaded again, or handing in the supplement is
    // refused.
    expect(applicationOf(body.registrationToken), 'NEEDS_SUPPLEMENT').attachments.clear();
  }),
  put(`${root}/applications/:no/supplement`, 'anybody', (call) =>
    handIn(expect(applicationOf(call.body.registrationToken), 'NEEDS_SUPPLEMENT'), call),
  ),
  post(`${root}/applications/:no/withdraw`, 'anybody', ({ body }) => {
    const application = applicationOf(body.registrationToken);
    expect(application, 'SUBMITTED', 'REVIEWING', 'NEEDS_SUPPLEMENT').status = 'WITHDRAWN';
  }),
  post(`${root}/activate`, 'anybody', ({ body, companies }) => {
    const token = textOf(body.token);
    const application = activations.get(token) ?? refuse(appText('auth.activation.failedText'));
    const password = decrypt(body.passwordEncrypted);
    // The length is checked before the token is deleted, so the link still works after a password
    // of 7 characters was refused.
    if (password.length < 8) refuse(appText('auth.activation.passwordInvalidText'));
    activations.delete(token);
    applications.delete(application.phone);
    return openAccount(application, password, companies);
  }),
];

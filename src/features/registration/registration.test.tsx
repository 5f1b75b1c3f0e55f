import { fireEvent, screen, userEvent } from '@testing-library/react-native';
import { appEnv } from '@/frame/environment';
import { translateApp } from '@/i18n/i18n';
import { deviceStore } from '@/platform/deviceStore';
import { choosePhoto } from '@/platform/photoLibrary';
import { getSecureItem, setSecureItem } from '@/platform/secureStorage';
import { alerts, answer } from '@/testing/alerts';
import { openApp, pass, press, type } from '@/testing/openApp';
import { passwordKey } from '@/testing/passwordKey';
import { refusal, requests, respond } from '@/testing/server';
import { emptyForm, registrationDraftKey, type RegistrationForm } from './registrationDraft';
import { materialsProblem } from './registrationRules';

jest.mock('@/platform/photoLibrary');

const root = '/commerce/registration';
const form: RegistrationForm = {
  ...emptyForm,
  companyName: ' Quince Ltd. ',
  unifiedCreditCode: '91310000MA1K35J9X7',
  businessAddress: '1 Quay',
  legalName: 'Ada Quince',
  legalIdNumber: '31010119800101123x',
  legalPhone: '13800138000',
};
const draft = { form, phone: '13800138000', registrationToken: 'token-a' };
const options = {
  policy: { version: 3, reviewSlaText: '2 days' },
  agreements: [
    { agreementType: 'COOKIES', title: 'Cookies', version: 9 },
    { agreementType: 'PRIVACY_POLICY', title: 'Our Privacy', content: 'We keep it safe.', version: '2.1' },
    { agreementType: 'TRUTH_STATEMENT', title: '', version: 1 },
  ],
};

const button = (name: string | RegExp) => screen.getByRole('button', { name });
const stored = () => getSecureItem(registrationDraftKey);
const tickAll = async () => {
  for (const box of screen.getAllByRole('checkbox')) await userEvent.press(box);
};
const uploadAll = async () => {
  for (const label of ['Business License', 'Legal ID Front', 'Legal ID Back']) await press(`Upload ${label}`);
};
const reopen = async (application: unknown) => {
  await setSecureItem(registrationDraftKey, JSON.stringify(draft));
  respond(`${root}/application`, application);
  await openApp('/register');
};

beforeEach(async () => {
  await deviceStore.delete(registrationDraftKey);
  respond('/auth/captcha/img', { id: 'captcha-1', img: `data:image/svg+xml;base64,${btoa('<svg/>')}` });
  respond(`${root}/options`, options);
  respond(`${root}/verification-code/verify`, { registrationToken: 'token-b' });
  for (const kind of ['BUSINESS_LICENSE', 'LEGAL_ID_FRONT', 'LEGAL_ID_BACK']) {
    respond(`${root}/attachments/${kind}`, null);
  }
  const photo = { uri: 'file:///a.jpg', fileName: 'a.jpg', width: 1, height: 1 };
  jest.mocked(choosePhoto).mockResolvedValue({ outcome: 'chosen', photo });
});
afterEach(() => jest.restoreAllMocks());

describe('the materials', () => {
  const agent = { applicantType: 'AGENT', agentName: 'Tom', agentIdNumber: '310101199001011234' } as const;
  it.each<[string | undefined, Partial<RegistrationForm>]>([
    ['Company Information Incomplete', { companyName: ' ', businessAddress: '', legalPhone: '' }],
    ['Company Information Incomplete', { unifiedCreditCode: '91310000MA1K35J9XO' }],
    ['Company Information Incomplete', { unifiedCreditCode: '91310000MA1K35J9X' }],
    // The address counts with the legal representative.
    ['Legal Representative Information Incomplete', { businessAddress: ' ', legalPhone: '' }],
    ['Legal Representative Information Incomplete', { legalIdNumber: '3101011980010112x3' }],
    ['Invalid Legal Representative Phone', { ...agent, legalPhone: ' 13800138000', agentName: '' }],
    ['Invalid Legal Representative Phone', { legalPhone: '12800138000' }],
    ['Agent Information Incomplete', { ...agent, agentIdNumber: '1' }],
    ['Certificate Images Incomplete', agent],
    [undefined, { unifiedCreditCode: ' 91310000ma1k35j9x7', agentName: '' }],
  ])('%s: %j', (title, change) => {
    const uploaded = ['LEGAL_ID_BACK', 'LEGAL_ID_FRONT', 'BUSINESS_LICENSE'] as const;
    expect(materialsProblem({ ...form, ...change }, uploaded, translateApp)?.title).toBe(title);
  });

  it('lists the pictures that are missing in their order', () => {
    expect(materialsProblem(form, ['LEGAL_ID_FRONT'], translateApp)?.message).toBe(
      'Upload required files: Business License, Legal ID Back',
    );
  });
});

describe('the phone', () => {
  it('gets a code for a read captcha, and another one a minute later', async () => {
    respond(`${root}/verification-code/send`, null);
    await openApp('/register');
    await press('Get Code');
    expect(alerts()).toEqual([['Invalid Phone Number', expect.any(String)]]);
    await answer('OK');
    type('Phone Number', '13800138000');
    type('Captcha', '471');
    await press('Get Code');
    expect(alerts()).toEqual([['Captcha Required', expect.any(String)]]);
    await answer('OK');
    type('Captcha', '4711');
    const enter = () => fireEvent(screen.getByLabelText('Captcha'), 'submitEditing');
    enter();
    enter();
    await pass(100);
    expect(requests(`${root}/verification-code/send`).map(({ body }) => body)).toEqual([
      { captchaId: 'captcha-1', phone: '13800138000', verifyCode: '4711', scene: 'enterprise-registration' },
    ]);
    expect(alerts()).toEqual([['Code Sent', expect.any(String)]]);
    expect(screen.getByLabelText('Captcha')).toHaveDisplayValue('');
    expect(button('Resend in 60s')).toBeDisabled();
    type('Captcha', '4712');
    enter();
    expect(requests(`${root}/verification-code/send`)).toHaveLength(1);
    // The phone sleeps most of the minute.
    jest.setSystemTime(Date.now() + 58_000);
    await pass(1000);
    expect(button('Resend in 1s')).toBeDisabled();
    await pass(1000);
    expect(button('Get Code')).toBeEnabled();
  });

  it.each([
    ['13800138000', 'Business License uploaded'],
    ['13900139000', 'Upload Business License'],
  ])('%s after 13800138000 stands before “%s”', async (phone, tile) => {
    await reopen({ status: 'DRAFT' });
    await press('Upload Business License');
    await press('Previous');
    type('Phone Number', phone);
    // Nobody has proved the new number yet.
    await pass(1000);
    expect(JSON.parse((await stored()) ?? '')).toMatchObject({ phone: '13800138000', registrationToken: 'token-a' });
    type('SMS Code', '1234');
    await press('Verify and Continue');
    expect(button(tile)).toBeVisible();
    expect(screen.getByLabelText('Legal Representative Phone')).toHaveDisplayValue(phone);
    await pass(1000);
    expect(JSON.parse((await stored()) ?? '')).toMatchObject({ phone, registrationToken: 'token-b' });
  });
});

describe('a phone that is verified anew', () => {
  it.each([
    ['NEEDS_SUPPLEMENT', 'Supplement Materials'],
    ['REVIEWING', 'Withdraw Application'],
    ['ACTIVATED', 'Refresh Review Status'],
    ['DRAFT', 'Review Materials'],
    ['REJECTED', 'Review Materials'],
    ['WITHDRAWN', 'Review Materials'],
    ['no application', 'Review Materials', refusal(1400, 'Unknown')],
  ])('leads with %s to “%s”', async (status, action, reply: unknown = { status }) => {
    respond(`${root}/application`, reply);
    await openApp('/register');
    type('Phone Number', '13800138000');
    type('SMS Code', '1234');
    await press('Verify and Continue');
    expect(button(action)).toBeVisible();
    expect(requests(`${root}/application`)[0]?.headers.get('X-Registration-Token')).toBe('token-b');
    expect(alerts()).toEqual([]);
  });

  it('waits where it is while the server can’t say, and goes on without another code', async () => {
    respond(`${root}/application`, refusal(503, 'Back soon', 503));
    await openApp('/register');
    type('Phone Number', '13800138000');
    type('SMS Code', '1234');
    await press('Verify and Continue');
    expect(alerts()).toEqual([['Failed to Query Progress', 'Back soon']]);
    expect(screen.getByLabelText('SMS Code')).toHaveDisplayValue('1234');
    await pass(1000);
    expect(await stored()).toContain('token-b');
    await answer('OK');
    respond(`${root}/application`, { status: 'REVIEWING' });
    respond(`${root}/verification-code/verify`, refusal(1400, 'This code has been used'));
    await press('Verify and Continue');
    expect(button('Withdraw Application')).toBeVisible();
  });
});

describe('coming back', () => {
  it.each([
    [{ status: 'DRAFT' }, 'Company Information'],
    [{ status: 'REVIEWING' }, 'Under Review'],
    [{ status: 'PAUSED', message: 'We are on holiday.' }, 'We are on holiday.'],
    [{ status: 'REJECTED', reason: 'Too small' }, 'Too small'],
  ])('to %j shows “%s”', async (application, text) => {
    await reopen(application);
    expect(screen.getByText(text)).toBeVisible();
    expect(requests(`${root}/application`)[0]?.headers.get('X-Registration-Token')).toBe('token-a');
  });

  it.each([
    ['an expired token', refusal(401, 'Expired', 401)],
    ['an unknown one', refusal(1400, 'Unknown')],
  ])('with %s starts afresh, without a word', async (_, reply) => {
    await reopen(reply);
    expect(screen.getByLabelText('Phone Number')).toHaveDisplayValue('');
    expect(alerts()).toEqual([]);
    expect(await stored()).toBeNull();
  });

  it.each([
    ['503', refusal(503, 'Back soon', 503), 'Back soon'],
    ['an envelope with 500', refusal(500, 'Busy'), 'Busy'],
    ['429', refusal(429, 'Slowly', 429), 'Slowly'],
    ['a web page', () => new Response('<html>'), 'Operation failed. Please try again later'],
    ['no network', () => Promise.reject(new TypeError('Failed to fetch')), 'Please try again later.'],
  ])('in a bad minute (%s) loses nothing, and the phone leads on to the application', async (_, reply, reason) => {
    await reopen(reply);
    expect(alerts()).toEqual([['Failed to Query Progress', reason]]);
    expect(await stored()).toContain('Quince');
    expect(screen.getByLabelText('Phone Number')).toHaveDisplayValue('13800138000');
    respond(`${root}/application`, { status: 'REVIEWING' });
    type('SMS Code', '1234');
    await press('Verify and Continue');
    expect(screen.getByText('Under Review')).toBeVisible();
  });

  it('with something unreadable on the device starts at the first step', async () => {
    await setSecureItem(registrationDraftKey, '{');
    await openApp('/register');
    expect(alerts()).toEqual([['Registration Service Unavailable', 'Please try again later.']]);
    expect(screen.getByLabelText('Phone Number')).toBeVisible();
  });
});

it('says once that the app was built without a server', async () => {
  jest.replaceProperty(appEnv, 'apiBaseUrl', '');
  await openApp('/register');
  expect(alerts()).toEqual([['Service Unavailable', expect.any(String)]]);
  expect(screen.getByRole('link', { name: 'Back to Login' })).toBeVisible();
});

describe('an application', () => {
  it('is handed in without the session that is on the device', async () => {
    await setSecureItem(registrationDraftKey, JSON.stringify({ ...draft, form: { ...form, agentName: 'Tom' } }));
    respond(`${root}/application`, { status: 'DRAFT' });
    respond(`${root}/applications`, { applicationNo: 'R/1 2', status: 'SUBMITTED' });
    await openApp('/register', { permissions: ['*'] });
    await userEvent.press(screen.getByRole('radio', { name: /Handled by Agent/ }));
    type('Legal Representative Phone', '13900139000');
    await userEvent.press(screen.getByRole('radio', { name: /Legal Representative/ }));
    await uploadAll();
    await press('Review Materials');
    await press('Submit Registration');
    expect(alerts()).toEqual([['Confirm Agreements', expect.any(String)]]);
    await answer('OK');
    await userEvent.press(screen.getByRole('link', { name: /Our Privacy/ }));
    expect(screen.getByText('We keep it safe.')).toBeVisible();
    await press('Close');
    await tickAll();
    await press('Submit Registration');
    expect(
      screen.getByText('Application submitted. Review is expected within 2 days; the result will be sent by SMS.'),
    ).toBeVisible();

    const sent = requests(`${root}/applications`)[0];
    expect(sent?.headers.get('Authorization')).toBeNull();
    expect(sent?.body).toEqual({
      applicantType: 'LEGAL_PERSON',
      businessAddress: '1 Quay',
      companyName: 'Quince Ltd.',
      legalIdNumber: '31010119800101123X',
      legalName: 'Ada Quince',
      legalPhone: '13800138000',
      policyVersion: 3,
      privacyAccepted: true,
      privacyVersion: '2.1',
      registrationToken: 'token-a',
      truthStatementAccepted: true,
      truthStatementVersion: 1,
      unifiedCreditCode: '91310000MA1K35J9X7',
    });
  });

  it('waits for its pictures one by one', async () => {
    await reopen({ status: 'DRAFT' });
    let arrive = () => {};
    respond(`${root}/attachments/BUSINESS_LICENSE`, () => new Promise((resolve) => (arrive = () => resolve(null))));
    await press('Upload Business License');
    for (const name of ['Upload Legal ID Front', 'Previous', 'Review Materials']) expect(button(name)).toBeDisabled();
    arrive();
    await pass(100);
    expect(button('Business License uploaded')).toBeEnabled();
    expect(button('Previous')).toBeEnabled();
  });

  it.each([
    ['refused', null, 'Allow photo access before selecting certificate images.'],
    ['chosen', refusal(1400, 'Too dark'), 'Too dark'],
    ['cancelled', null, undefined],
  ])('is missing a picture that was %s', async (outcome, reply, message) => {
    await reopen({ status: 'DRAFT' });
    if (outcome !== 'chosen') jest.mocked(choosePhoto).mockResolvedValue({ outcome } as never);
    respond(`${root}/attachments/BUSINESS_LICENSE`, reply);
    await press('Upload Business License');
    expect(alerts()).toEqual(message ? [['Business License Upload Failed', message]] : []);
    expect(button('Upload Business License')).toBeEnabled();
  });

  it('isn’t sent while an agreement isn’t published', async () => {
    respond(`${root}/options`, { ...options, agreements: options.agreements.slice(0, 2) });
    await reopen({ status: 'DRAFT' });
    await uploadAll();
    await press('Review Materials');
    await tickAll();
    await press('Submit Registration');
    expect(alerts()).toEqual([['Submit Failed', 'Registration policy or agreements have not been published yet.']]);
    expect(requests(`${root}/applications`)).toEqual([]);
  });

  it.each([
    ['has arrived', { status: 'SUBMITTED' }, 'Refresh Review Status', []],
    ['hasn’t arrived', { status: 'REJECTED' }, 'Submit Registration', ['Please try again later.']],
    ['may have arrived', refusal(503, 'Back soon', 503), 'Submit Registration', ['Please try again later.']],
  ])('%s although its answer was lost', async (_, application, action, reasons) => {
    await reopen({ status: 'DRAFT' });
    await uploadAll();
    await press('Review Materials');
    await tickAll();
    respond(`${root}/applications`, () => {
      respond(`${root}/application`, application);
      throw new TypeError('Failed to fetch');
    });
    await press('Submit Registration');
    expect(button(action)).toBeVisible();
    expect(alerts()).toEqual(reasons.map((reason) => ['Submit Failed', expect.stringMatching(reason)]));
  });

  it.each([
    ['is found by the next try when the line broke for longer', { status: 'NEEDS_SUPPLEMENT' }, []],
    ['stays refused where the server tells no status', {}, [['Submit Failed', 'Refused']]],
  ])('%s', async (_, application, said) => {
    await reopen({ status: 'DRAFT' });
    await uploadAll();
    await press('Review Materials');
    await tickAll();
    respond(`${root}/applications`, refusal(409, 'Refused'));
    respond(`${root}/application`, application);
    await press('Submit Registration');
    expect(button(said.length ? 'Submit Registration' : 'Refresh Review Status')).toBeVisible();
    expect(alerts()).toEqual(said);
  });

  it('takes what the reviewers miss: new pictures and both agreements again', async () => {
    const path = `${root}/applications/R%2F1%202`;
    await reopen({ applicationNo: 'R/1 2', status: 'NEEDS_SUPPLEMENT' });
    respond(`${path}/supplement-session`, null);
    respond(`PUT ${path}/supplement`, { applicationNo: 'R/1 2', status: 'REVIEWING' });
    await press('Supplement Materials');
    expect(screen.queryByRole('button', { name: 'Previous' })).toBeNull();
    await uploadAll();
    await press('Review Materials');
    expect(screen.getAllByRole('checkbox', { checked: false })).toHaveLength(2);
    await tickAll();
    await press('Submit Supplement');
    expect(Object.entries(requests(`${path}/supplement`)[0]?.body ?? {}).at(-1)).toEqual(['applicationNo', 'R/1 2']);
    expect(screen.getByText('Under Review')).toBeVisible();
  });

  it('is withdrawn after a question, and makes room for another one', async () => {
    await reopen({ applicationNo: '7', status: 'REJECT_PROPOSED' });
    respond(`${root}/applications/7/withdraw`, () => {
      respond(`${root}/application`, { applicationNo: '7', status: 'WITHDRAWN' });
      return null;
    });
    await press('Withdraw Application');
    await answer('Cancel');
    expect(requests(`${root}/applications/7/withdraw`)).toEqual([]);
    await press('Withdraw Application');
    await answer('Confirm Withdraw');
    expect(screen.getByText('This application has been withdrawn.')).toBeVisible();
    await press('Start Over');
    expect(screen.getByLabelText('Phone Number')).toHaveDisplayValue('');
    await pass(1000);
    expect(await stored()).toBeNull();
  });
});

describe('the activation', () => {
  const key = passwordKey();
  const submit = async (password: string, confirmation = password) => {
    type('Login password', password);
    type('Confirm password', confirmation);
    await press('Complete Activation');
  };
  beforeEach(() => respond('/auth/captcha/public-key', { publicKey: key.publicKey }));

  it.each([
    ['/activate?token=%20', 'fresh2027', 'fresh2027', 'Invalid Activation Link'],
    ['/activate?token=once', 'abcdefgh', '', 'Password Does Not Meet Requirements'],
    ['/activate?token=once', 'größe12', '', 'Password Does Not Meet Requirements'],
    ['/activate?token=once', '密码密码密码12', '', 'Password Does Not Meet Requirements'],
    ['/activate?token=once', `a1${'x'.repeat(63)}`, '', 'Password Does Not Meet Requirements'],
    ['/activate?token=once', 'fresh2027', 'fresh2027 ', 'Passwords Do Not Match'],
  ])('%s with “%s” and “%s”: %s', async (address, password, confirmation, title) => {
    await openApp(address);
    await submit(password, confirmation);
    expect(alerts()).toEqual([[title, expect.any(String)]]);
    expect(requests(`${root}/activate`)).toEqual([]);
  });

  it.each([
    ['the link is refused', refusal(1400, 'Used already'), 'Used already'],
    ['the answer is lost', () => Promise.reject(new TypeError('Failed to fetch')), expect.stringMatching(/Try again/)],
  ])('keeps the form when %s', async (_, reply, reason) => {
    respond(`${root}/activate`, reply);
    await openApp('/activate?token=once');
    await submit('fresh2027');
    expect(alerts()).toEqual([['Activation Failed', reason]]);
    expect(screen.getByLabelText('Login password')).toHaveDisplayValue('fresh2027');
  });

  it('tells the company’s code once the server has opened the account, whatever the device says', async () => {
    respond(`${root}/activate`, { companyName: 'Quince', tenantCode: 'quince' });
    respond('/user/tenant/by-code/quince', { name: 'Quince' });
    await openApp('/activate?token=once');
    jest.spyOn(deviceStore, 'delete').mockRejectedValue(new Error('Locked'));
    await submit('fresh 2027');
    expect(alerts()).toEqual([]);
    const { token, passwordEncrypted } = requests(`${root}/activate`)[0]?.body as Record<string, string>;
    expect([token, key.decrypt(passwordEncrypted!)]).toEqual(['once', 'fresh 2027']);
    expect(screen.getByText('Quince is ready for sign-in.')).toBeVisible();
    await press('Go to Login');
    expect(screen.getByLabelText('Tenant Code')).toHaveDisplayValue('quince');
  });
});

import { act, fireEvent, screen, userEvent } from '@testing-library/react-native';
import { appEnv } from '@/frame/environment';
import { useSessionStore } from '@/frame/session';
import { useI18nStore } from '@/i18n/i18n';
import { deviceStore } from '@/platform/deviceStore';
import { getSecureItem, setSecureItem } from '@/platform/secureStorage';
import { alerts, answer } from '@/testing/alerts';
import { openApp, pass, press, reportNetwork, type } from '@/testing/openApp';
import { passwordKey } from '@/testing/passwordKey';
import { refusal, requests, respond } from '@/testing/server';
import { resolveTenantLogoUrl } from './tenantIdentity';

const rememberedKey = 'zentrova.erp.staff.login.remembered.v1';
const key = passwordKey();
const typed = { 'Tenant Code': ' acme ', Account: ' hansen ', Password: ' demo 1234 ', Captcha: '4711' };

const fill = (fields: Partial<typeof typed>) => {
  for (const [label, text] of Object.entries(fields)) type(label, text);
};
const fields = () => Object.keys(typed).map((label) => screen.getByLabelText(label).props.value);

beforeEach(async () => {
  await deviceStore.delete(rememberedKey);
  let captchas = 0;
  respond('/auth/captcha/img', () => ({
    id: `captcha-${++captchas}`,
    img: `data:image/svg+xml;base64,${btoa('<svg/>')}`,
  }));
  respond('/auth/captcha/public-key', { publicKey: key.publicKey });
  respond('/auth/login', { token: 'token-1' });
  respond('/account/profile', { username: 'hansen', tenantId: 7 });
  respond('/user/tenant/7', { name: 'Acme Foods' });
  respond('/user/tenant/by-code/acme', { name: ' Acme Foods ', platformName: ' ' });
});
afterEach(() => jest.restoreAllMocks());

it('signs in with what was typed, keeps the session, and knows the person again afterwards', async () => {
  await openApp('/login');
  fill(typed);
  await press('Sign In');
  expect(screen.getByText('Acme Foods')).toBeVisible();
  expect(alerts()).toEqual([]);

  const sent = requests('/auth/login')[0];
  const { passwordEncrypted = '', ...body } = sent?.body as Record<string, string>;
  expect(body).toEqual({ captchaId: 'captcha-1', tenantCode: 'acme', username: 'hansen', verifyCode: '4711' });
  expect(key.decrypt(passwordEncrypted)).toBe(typed.Password);

  const stored = await getSecureItem('zentrova.erp.staff.session.v1');
  expect(JSON.parse(stored ?? '')).toMatchObject({ token: 'token-1', tenant: { name: 'Acme Foods' } });
  await act(() => useSessionStore.getState().signOut());
  await pass(100);
  expect(fields()).toEqual(['acme', 'hansen', '', '']);
});

it('forgets the person who doesn’t want to be remembered', async () => {
  await setSecureItem(rememberedKey, '{"tenantCode":"acme","username":"hansen"}');
  await openApp('/login');
  fill({ Password: 'demo1234', Captcha: '4711' });
  await userEvent.press(screen.getByRole('checkbox', { name: 'Remember Account', checked: true }));
  await press('Sign In');
  expect(screen.getByText('Acme Foods')).toBeVisible();
  expect(await getSecureItem(rememberedKey)).toBeNull();
});

it('lets an account without a company in', async () => {
  respond('/account/profile', null);
  await openApp('/login');
  fill(typed);
  await press('Sign In');
  expect(screen.getByText('Tenant -')).toBeVisible();
});

it('succeeds also when the device can keep nothing of it', async () => {
  await openApp('/login');
  fill(typed);
  jest.spyOn(deviceStore, 'set').mockRejectedValue(new Error('Full'));
  await press('Sign In');
  await pass(1000);
  expect(screen.getByText('Acme Foods')).toBeVisible();
  expect(alerts()).toEqual([]);
});

it.each([
  ['a wrong password', '/auth/login', refusal(401, 'Wrong password', 401), 'Wrong password'],
  ['a wrong captcha', '/auth/login', refusal(1028, 'Wrong captcha'), 'Wrong captcha'],
  ['an account without a profile', '/account/profile', refusal(500, 'No profile'), 'No profile'],
  ['a reply without a session', '/auth/login', {}, 'Please check tenant code, account, password, and captcha.'],
  [
    'a server without a key',
    '/auth/captcha/public-key',
    { publicKey: '' },
    'Try again later or contact an administrator.',
  ],
])('%s costs only the captcha', async (_, call, reply, reason) => {
  await openApp('/login');
  fill(typed);
  respond(call, reply);
  await press('Sign In');
  expect(alerts()).toEqual([['Sign In Failed', reason]]);
  expect(fields()).toEqual([...Object.values(typed).slice(0, 3), '']);
  expect(screen.queryByRole('alert')).toBeNull();
  expect(useSessionStore.getState().token).toBeNull();
  expect(await getSecureItem(rememberedKey)).toBeNull();

  await answer('OK');
  respond(call, refusal(500, 'Again'));
  fill({ Captcha: '0815' });
  await press('Sign In');
  expect(alerts()).toEqual([['Sign In Failed', 'Again']]);
  expect(requests('/auth/captcha/img')).toHaveLength(3);
});

it('says what is missing, each under its field, and sends nothing', async () => {
  await openApp('/login');
  fill({ Account: 'abc', Password: '12345', Captcha: '471' });
  await press('Sign In');
  const said = () => screen.queryAllByRole('alert').map((text) => text.props.children);
  expect(said()).toEqual([
    'Please enter tenant code',
    'Please enter account',
    'Please enter your password',
    'Please enter captcha',
  ]);
  fill({ 'Tenant Code': ' ', Account: 'abcd', Password: '123456' });
  expect(said()).toEqual(['Please enter captcha']);
  expect(requests('/auth/login')).toEqual([]);
});

it.each([
  ['/login', '{"tenantCode":"acme","username":"hansen"}', ['acme', 'hansen']],
  ['/login?t=%20beta%20&tenantCode=gamma', '{"tenantCode":"acme","username":"hansen"}', ['beta', 'hansen']],
  ['/login?tenantCode=gamma&tenantCode=delta', null, ['gamma', '']],
  ['/login?t=%20&tenantCode=gamma', '{"tenantCode":"acme","username":""}', ['acme', '']],
  ['/login', 'null', ['', '']],
  ['/login', '{', ['', '']],
])('%s with %s on the device fills in %j', async (address, remembered, filled) => {
  if (remembered) await setSecureItem(rememberedKey, remembered);
  await openApp(address);
  expect(fields().slice(0, 2)).toEqual(filled);
});

describe('the captcha', () => {
  it('is a new one after a tap and after a change of the language, and needs a new answer', async () => {
    await openApp('/login');
    fill(typed);
    await press('Refresh captcha');
    expect(fields()[3]).toBe('');

    fill(typed);
    await press('Switch language');
    await press('Deutsch');
    expect(requests('/auth/captcha/img')).toHaveLength(3);
    expect(screen.getByLabelText('Mandantencode').props.value).toBe(typed['Tenant Code']);
    await act(() => useI18nStore.getState().setLocale('en-US'));
  });

  it.each(['data:image/svg+xml;base64,%%%', 'data:image/svg+xml;base64,PHN2Zw==', 'no picture', null])(
    'leaves the screen standing when it is %s',
    async (img) => {
      jest.spyOn(console, 'error').mockImplementation(() => undefined);
      respond('/auth/captcha/img', { id: 'captcha-1', img });
      await openApp('/login');
      expect(screen.getByRole('button', { name: 'Refresh captcha' })).toBeEnabled();
    },
  );

  it('keeps the old one when no new one comes', async () => {
    await openApp('/login');
    fill(typed);
    respond('/auth/captcha/img', refusal(500, 'Too many'));
    await press('Refresh captcha');
    expect(alerts()).toEqual([['Failed to Load Captcha', 'Too many']]);
    await answer('OK');
    await press('Sign In');
    expect(requests('/auth/login')[0]?.body).toMatchObject({ captchaId: 'captcha-1', verifyCode: '4711' });
  });
});

it('shows the company of the code once the typing pauses, and of the newest code only', async () => {
  let answerLate = () => {};
  respond('/user/tenant/by-code/acm', () => new Promise((resolve) => (answerLate = () => resolve({ name: 'Acm' }))));
  await openApp('/login');
  for (const code of ['a', 'ac', 'acm']) fill({ 'Tenant Code': code });
  await pass(500);
  expect(screen.getByText('Loading tenant profile')).toBeVisible();
  fill({ 'Tenant Code': 'acme' });
  await pass(500);
  answerLate();
  await pass(100);
  expect(screen.getByText('acme · Acme Foods')).toBeVisible();
  expect(screen.getByRole('heading', { name: 'Acme Foods' })).toBeVisible();

  fill({ 'Tenant Code': 'a/b c' });
  await pass(500);
  expect(screen.getByText('Tenant not found, check the code')).toBeVisible();
  expect(
    requests()
      .filter(({ path }) => path.includes('by-code'))
      .map(({ path }) => path),
  ).toEqual(['/user/tenant/by-code/acm', '/user/tenant/by-code/acme', '/user/tenant/by-code/a%2Fb%20c']);
  fill({ 'Tenant Code': ' ' });
  await pass(500);
  expect(screen.getByText('Enter tenant code to show brand')).toBeVisible();
});

it('tells once that there is no captcha, however often the network comes back without it', async () => {
  respond('/auth/captcha/img', refusal(500, 'Too many'));
  await openApp('/login');
  for (const attempts of [2, 3]) {
    await reportNetwork({ isConnected: false });
    respond('/auth/captcha/public-key', { publicKey: key.publicKey });
    await press('Check again');
    expect(requests('/auth/captcha/img')).toHaveLength(attempts);
  }
  expect(alerts()).toEqual([['Failed to Load Captcha', 'Too many']]);
});

it('asks for the captcha and the company again when the network is back, and says nothing wrong meanwhile', async () => {
  await setSecureItem(rememberedKey, '{"tenantCode":"acme","username":"hansen"}');
  const gone = () => Promise.reject(new TypeError('Network request failed'));
  const [captcha, company] = ['/auth/captcha/img', '/user/tenant/by-code/acme'];
  for (const call of [captcha, company, '/auth/captcha/public-key']) respond(call, gone);
  await openApp('/login');
  await pass(500);
  expect(alerts()).toEqual([['Failed to Load Captcha', 'Try again later or contact an administrator.']]);
  expect(screen.getByText('Enter tenant code to show brand')).toBeVisible();

  respond(captcha, { id: 'captcha-1', img: '<svg/>' });
  respond(company, new Response('<html>', { status: 502 }));
  respond('/auth/captcha/public-key', { publicKey: key.publicKey });
  await press('Check again');
  await pass(500);
  expect(requests(captcha)).toHaveLength(2);
  expect(screen.getByText('Enter tenant code to show brand')).toBeVisible();

  respond(company, { name: 'Acme Foods' });
  fill({ Captcha: '4711' });
  await reportNetwork({ isConnected: false });
  respond('/auth/captcha/public-key', { publicKey: key.publicKey });
  await press('Check again');
  await pass(500);
  expect(screen.getByText('acme · Acme Foods')).toBeVisible();
  // What is there isn't asked for again, so that the typed answer holds.
  expect(requests(captcha)).toHaveLength(2);
  expect(fields()[3]).toBe('4711');
});

it('shows its own logo where the company’s can’t be drawn', async () => {
  respond('/user/tenant/by-code/acme', { name: 'Acme Foods', logo: '/logo.svg' });
  await openApp('/login');
  const source = () => screen.getByLabelText(/Logo/i).props.source;
  const own = source();
  fill({ 'Tenant Code': 'acme' });
  await pass(500);
  expect(source()).toEqual({ uri: 'https://server.invalid/api/logo.svg' });
  fireEvent(screen.getByLabelText(/Logo/i), 'error');
  expect(source()).toEqual(own);
  fill({ 'Tenant Code': '' });
  await pass(500);
  expect(source()).toEqual(own);
});

it('says so when the app was built without a server and without a web site', async () => {
  jest.replaceProperty(appEnv, 'apiBaseUrl', '');
  await openApp('/login');
  const unavailable = ['Service Unavailable', 'Sign-in service is not configured. Contact an administrator.'];
  expect(alerts()).toEqual([unavailable]);
  await answer('OK');
  fill(typed);
  await press('Sign In');
  expect(alerts()).toEqual([unavailable]);
  await answer('OK');
  await userEvent.press(screen.getByRole('link', { name: 'Open Privacy Policy' }));
  expect(alerts()).toEqual([['Unable to Open Page', 'Check your network connection and try again.']]);
  expect(fields()).toEqual(Object.values(typed));
});

it.each([
  [null, ''],
  [' ', ''],
  ['//cdn.invalid/logo.png', 'https://cdn.invalid/logo.png'],
  ['HTTPS://cdn.invalid/logo.png', 'HTTPS://cdn.invalid/logo.png'],
  ['data:image/png;base64,AA==', 'data:image/png;base64,AA=='],
  ['/api/files/logo.png', 'https://server.invalid/api/files/logo.png'],
  ['//files/logo.png', 'https://files/logo.png'],
  ['files/logo.png', 'https://server.invalid/api/files/logo.png'],
])('finds the logo %j at %j', (logo, url) => {
  expect(resolveTenantLogoUrl({ logo }, 'https://server.invalid/api')).toBe(url);
});

import { useMutation, useQuery } from '@tanstack/react-query';
import { act, screen, userEvent } from '@testing-library/react-native';
import { router } from 'expo-router';
import { useState } from 'react';
import { Platform, Text, TextInput } from 'react-native';
import { apiRequest } from '@/frame/restClient';
import { useSessionStore } from '@/frame/session';
import { useI18nStore } from '@/i18n/i18n';
import { deviceStore } from '@/platform/deviceStore';
import { answer } from '@/testing/alerts';
import { changePerson, openApp, pass, press, reportNetwork, type } from '@/testing/openApp';
import { refusal, requests, respond } from '@/testing/server';
import { ask } from '@/ui/dialogs';

const session = useSessionStore.getState;
const button = (name: string) => screen.queryByRole('button', { name });
const tabs = () => ['Workbench', 'Orders', 'Business', 'Finance', 'Me'].filter(button);
const never = () => new Promise(() => undefined);

afterEach(() => jest.restoreAllMocks());

describe('the start', () => {
  it.each([
    ['/', null, '/', []],
    ['/settings', null, '/login', []],
    ['/alarms/sale/5', null, '/login', []],
    // A link to the sign-in keeps all that it says.
    ['/login?t=acme', null, '/login?t=acme', []],
    ['/', ['erp:order:view'], '/orders', ['Orders', 'Me']],
    ['/login', ['erp:order:view'], '/orders', ['Orders', 'Me']],
    ['/', [], '/settings', ['Me']],
    // The address works without its tab; the screen tests its own right.
    ['/orders', [], '/orders', ['Me']],
  ])('at %s with the rights %j leads to %s', async (address, permissions, path, shownTabs) => {
    const { getPathnameWithParams } = await openApp(address, permissions && { permissions });
    expect(getPathnameWithParams()).toBe(path);
    expect(tabs()).toEqual(shownTabs);
    expect(Boolean(button('Sign In'))).toBe(permissions === null);
  });

  it('waits for the device, and goes on when it can’t be read', async () => {
    let fail = () => {};
    const { get } = deviceStore;
    jest.spyOn(deviceStore, 'get').mockImplementation((key) => {
      if (!key.includes('session')) return get(key);
      return new Promise((_, reject) => (fail = () => reject(new Error('Locked'))));
    });
    await openApp('/');
    expect(screen.getByText('Loading enterprise workspace')).toBeVisible();
    fail();
    await pass(100);
    expect(button('Sign In')).toBeVisible();
  });
});

describe('a session', () => {
  it.each([
    ['HTTP 401', true, 'token-1', refusal(401, 'Expired', 401)],
    ['a code that ends sessions', true, 'token-1', refusal(1105, 'Expired')],
    ['HTTP 401 to a call of an earlier one', false, 'token-0', refusal(401, 'Expired', 401)],
    ['HTTP 401 to a call without one', false, null, refusal(401, 'Wrong password', 401)],
  ])('ends with %s: %s', async (_, ends, token, reply) => {
    await openApp('/settings', {});
    respond('/orders', reply);
    await act(() => apiRequest('/orders', { token }).catch(() => undefined));
    await pass(100);
    expect(Boolean(button('Sign In'))).toBe(ends);
    expect(Boolean(button('Me'))).toBe(!ends);
  });

  it('that the server refuses at the start leads to the sign-in', async () => {
    respond('/account/profile', refusal(401, 'Expired', 401));
    await openApp('/', { permissions: ['*'] });
    expect(button('Sign In')).toBeVisible();
    expect(requests('/account/permissions')).toEqual([]);
  });

  it('takes the rights that the server gives now, at once', async () => {
    respond('/account/permissions', ['erp:order:view']);
    respond('/account/profile', async () => {
      await new Promise((resolve) => setTimeout(resolve, 1000));
      return { nickname: 'Hansen' };
    });
    await openApp('/', { permissions: [] });
    expect(tabs()).toEqual(['Me']);
    await pass(1000);
    expect(tabs()).toEqual(['Orders', 'Me']);
  });

  it('leaves nothing to the next one: no rights, no records, no waiting writes', async () => {
    function Notes() {
      const { data } = useQuery({ queryKey: ['notes'], queryFn: () => apiRequest<string>('/notes') });
      const { mutate } = useMutation({ mutationFn: () => apiRequest('/notes', { method: 'POST' }) });
      return <Text onPress={() => mutate()}>Note: {data}</Text>;
    }
    let answerLate = () => {};
    respond('/notes', 'Hansen’s');
    respond('/account/profile', () => new Promise((resolve) => (answerLate = () => resolve({ username: 'hansen' }))));
    await openApp('/', {}, { '(app)/(tabs)/settings': Notes });
    await reportNetwork({ isConnected: false });
    await userEvent.press(screen.getByText('Note: Hansen’s'));

    respond('/auth/captcha/public-key', {});
    respond('/notes', never);
    respond('/account/profile', never);
    await changePerson();
    answerLate();
    await pass(60_000);
    expect(screen.getByText('Note:')).toBeVisible();
    expect(session().account).toEqual({ username: 'jansen' });
    expect(requests('/notes').map(({ method }) => method)).toEqual(['GET', 'GET']);
  });
});

it('takes no answer to a question whose page is gone', async () => {
  await openApp('/settings', {});
  const question = { title: 'Discard?', confirmLabel: 'Discard' };
  const inTime = ask(question);
  await answer('Discard');
  await expect(inTime).resolves.toBe(true);

  const late = ask(question);
  await act(() => session().signOut());
  await pass(100);
  await answer('Discard');
  await expect(late).resolves.toBe(false);
});

it.each([
  ['ios', { isConnected: false }, true],
  ['android', { isConnected: true, isInternetReachable: false }, true],
  // There the library says so whenever nobody has asked.
  ['ios', { isConnected: true, isInternetReachable: false }, false],
  ['android', { isConnected: null, isInternetReachable: null }, false],
] as const)('warns of a lost network on %s when the device reports %j: %s', async (system, state, warns) => {
  jest.replaceProperty(Platform, 'OS', system);
  await openApp('/');
  await reportNetwork(state);
  expect(Boolean(screen.queryByText(/^Network connection issue/))).toBe(warns);
  respond('/auth/captcha/public-key', {});
  if (warns) await press('Check again');
  expect(screen.queryByText(/network/i)).toBeNull();
});

it('tells the server the language from the next call on', async () => {
  await openApp('/settings', {});
  await act(() => useI18nStore.getState().setLocale('ja-JP'));
  respond('/orders', []);
  await apiRequest('/orders');
  expect(requests('/orders')[0]?.headers.get('Accept-Language')).toBe('ja-JP');
  await act(() => useI18nStore.getState().setLocale('en-US'));
});

it('has the server say everything again in a new language', async () => {
  function Notes() {
    const { data } = useQuery({ queryKey: ['notes'], queryFn: () => apiRequest<string>('/notes') });
    const role = useSessionStore(({ account }) => account?.nickname);
    return <Text>{`${data}, ${role}`}</Text>;
  }
  const inLanguage = ({ headers }: { headers: Headers }) => headers.get('Accept-Language');
  respond('/notes', inLanguage);
  respond('/account/profile', (request: { headers: Headers }) => ({ nickname: inLanguage(request) }));
  await openApp('/settings', {}, { '(app)/(tabs)/settings': Notes });
  expect(screen.getByText('en-US, en-US')).toBeVisible();
  await act(() => useI18nStore.getState().setLocale('ja-JP'));
  await pass(100);
  expect(screen.getByText('ja-JP, ja-JP')).toBeVisible();
  expect(requests('/notes')).toHaveLength(2);
  await act(() => useI18nStore.getState().setLocale('en-US'));
});

it('keeps a failure in its own page, with a way back and a second try over fresh data', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
  function Form() {
    const [text, setText] = useState('');
    return <TextInput accessibilityLabel="Remark" value={text} onChangeText={setText} />;
  }
  function Record() {
    const { data } = useQuery({ queryKey: ['record'], queryFn: () => apiRequest<string>('/record') });
    return <Text>{data}</Text>;
  }
  respond('/record', { text: 'an object where a text belongs' });
  await openApp('/', {}, { '(app)/(tabs)/settings': Form, '(app)/alarms/[type]/[id]': Record });
  type('Remark', 'half-written');
  const openRecord = async () => {
    act(() => router.push('/alarms/sale/5'));
    await pass(100);
    expect(screen.getByRole('heading', { name: 'App Runtime Error' })).toBeVisible();
    expect(screen.getByText('The page failed to render. Please try again.')).toBeVisible();
  };
  await openRecord();
  await press('Back');
  expect(screen.getByLabelText('Remark')).toHaveDisplayValue('half-written');

  await openRecord();
  respond('/record', 'Whole again');
  await press('Reload');
  expect(screen.getByText('Whole again')).toBeVisible();
});

it('begins without what it has read where the app itself failed to draw', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
  function Start() {
    const { data } = useQuery({ queryKey: ['brand'], queryFn: () => apiRequest<string>('/brand') });
    return <Text>{data}</Text>;
  }
  respond('/brand', { text: 'an object where a text belongs' });
  await openApp('/', null, { index: Start });
  respond('/brand', 'Whole again');
  await press('Reload');
  expect(screen.getByText('Whole again')).toBeVisible();
});

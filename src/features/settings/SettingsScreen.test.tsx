import { screen, userEvent } from '@testing-library/react-native';
import { useSessionStore } from '@/frame/session';
import { getSecureItem } from '@/platform/secureStorage';
import { alerts, answer } from '@/testing/alerts';
import { openApp, pass, reportNetwork, type } from '@/testing/openApp';
import { refusal, requests, respond } from '@/testing/server';

it.each([
  {
    person: {
      account: {
        nickname: 'Ada',
        username: 'hansen',
        roles: [{ name: 'Buyer', value: 'b' }, { value: 'tenant_driver_1' }, {}, null],
      },
      tenant: { name: 'Acme Foods' },
    },
    shown: ['Ada', 'Buyer', 'Buyer / tenant_driver_1', 'Acme Foods'],
  },
  {
    person: { account: { nickname: '', username: 'hansen', tenantId: 7, roles: null }, tenant: {} },
    shown: ['hansen', 'H', 'Staff', 'Roles are display-only', 'Tenant 7'],
  },
  { person: { account: {}, tenant: {} }, shown: ['S', 'Roles are display-only', 'Tenant -'] },
  {
    // Records in place of texts.
    person: {
      account: JSON.parse('{"nickname":{},"username":"hansen","roles":[{"name":{},"value":"b"}]}'),
      tenant: JSON.parse('{"name":[{}]}'),
    },
    shown: ['hansen', '-'],
  },
])('tells who is signed in: $shown', async ({ person, shown }) => {
  await openApp('/settings', person);
  for (const text of shown) expect(screen.getByText(text)).toBeVisible();
});

describe('signing out', () => {
  const isSignedOut = () => screen.queryByRole('button', { name: 'Sign In' }) !== null;
  const ask = async () => {
    await openApp('/settings', {});
    await userEvent.press(screen.getByRole('button', { name: 'Logout' }));
    expect(alerts()).toEqual([['Logout', 'Sign out of this account?']]);
  };

  it('needs a confirmation', async () => {
    await ask();
    await answer('Cancel');
    await pass(10_000);
    expect(isSignedOut()).toBe(false);
    expect(requests('/account/logout')).toEqual([]);
  });

  it.each([
    ['the network', () => reportNetwork({ isConnected: false })],
    ['its reply', async () => respond('PUT /account/profile', () => new Promise(() => undefined))],
  ])('says first that a change still waits for %s', async (_, delay) => {
    await openApp('/settings/profile', {});
    await delay();
    type('Nickname', 'Ada');
    await userEvent.press(screen.getByRole('button', { name: 'Save Profile' }));
    await userEvent.press(screen.getByRole('button', { name: 'Back' }));
    await userEvent.press(screen.getByRole('button', { name: 'Logout' }));
    expect(alerts()).toEqual([
      ['Logout', 'The server hasn’t confirmed the following yet. If you sign out now, it may be lost:\nProfile'],
    ]);
  });

  it.each([
    ['hears of it', {}],
    ['refuses', refusal(500, 'Busy')],
    ['is out of reach', () => Promise.reject(new TypeError('Network request failed'))],
  ])('ends on the sign-in screen when the server %s', async (_, reply) => {
    respond('/account/logout', reply);
    await ask();
    await answer('Logout');
    expect(isSignedOut()).toBe(true);
    expect(requests('/account/logout')[0]?.headers.get('Authorization')).toBe('Bearer token-1');
    expect(useSessionStore.getState()).toMatchObject({ token: null, account: null, permissions: [] });
  });

  it('leaves no session on the device for who reloads the sign-in page', async () => {
    let left: string | null = '';
    respond('/account/logout', async () => {
      left = await getSecureItem('zentrova.erp.staff.session.v1');
    });
    await ask();
    await answer('Logout');
    expect(left).toBeNull();
  });

  it('is busy for some seconds while the server doesn’t answer, and then done', async () => {
    respond('/account/logout', () => new Promise(() => undefined));
    await ask();
    await answer('Logout');
    expect(screen.getByRole('button', { name: 'Logout' })).toBeBusy();
    await pass(5000);
    expect(isSignedOut()).toBe(true);
  });
});

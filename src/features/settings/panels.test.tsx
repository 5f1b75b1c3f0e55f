import { act, screen } from '@testing-library/react-native';
import type { ImagePickerAsset } from 'expo-image-picker';
import { useSessionStore } from '@/frame/session';
import { choosePhoto, type PhotoChoice } from '@/platform/photoLibrary';
import { alerts, answer } from '@/testing/alerts';
import { changePerson, openApp, pass, press, type } from '@/testing/openApp';
import { passwordKey } from '@/testing/passwordKey';
import { refusal, requests, respond } from '@/testing/server';

jest.mock('@/platform/photoLibrary');

const unsaved = [['Discard unsaved changes?', expect.any(String)]];

it.each([
  ['/settings/password', 'Change Password', 'Current Password'],
  ['/settings/toString', 'Business Settings', 'This settings route is invalid.'],
  ['/business-settings/profile', 'Profile', 'This business settings route is invalid.'],
])('%s shows %s', async (address, ...texts) => {
  await openApp(address, {});
  for (const text of texts) expect(screen.getAllByText(text)[0]).toBeVisible();
});

describe('the profile', () => {
  const account = { username: 'hansen', nickname: 'Ada', avatar: 'https://files.invalid/1.png', phone: 5550101 };
  const saves = () => requests('/account/profile').filter(({ method }) => method === 'PUT');
  beforeEach(async () => {
    respond('PUT /account/profile', null);
    await openApp('/settings/profile', { account });
  });

  it('is saved whole, shows what the server has made of it, and is guarded again from then on', async () => {
    type('Nickname', ' Ida ');
    respond('GET /account/profile', { ...account, nickname: 'Ida H.' });
    await press('Save Profile');
    expect(saves().map(({ body }) => body)).toEqual([
      { avatar: 'https://files.invalid/1.png', email: '', nickname: 'Ida', phone: '5550101', qq: '' },
    ]);
    expect(alerts()).toEqual([['Saved', 'Your profile has been updated.']]);
    await answer('OK');
    expect(screen.getByLabelText('Nickname')).toHaveDisplayValue('Ida H.');

    type('Nickname', 'Ida');
    await press('Back');
    expect(alerts()).toEqual(unsaved);
  });

  it('keeps what was saved when the server then tells nothing of it', async () => {
    type('Nickname', 'Ida');
    respond('GET /account/profile', null);
    await press('Save Profile');
    expect(screen.getByLabelText('Nickname')).toHaveDisplayValue('Ida');
    expect(screen.getByLabelText('Phone')).toHaveDisplayValue('5550101');
  });

  it('is read again when nobody knows whether it was saved', async () => {
    type('Nickname', 'Ida');
    respond('PUT /account/profile', refusal(504, 'Too late', 504));
    respond('GET /account/profile', { ...account, nickname: 'Ida' });
    await press('Save Profile');
    expect(alerts()).toEqual([['Check First', expect.any(String)]]);
    expect(useSessionStore.getState().account?.nickname).toBe('Ida');
  });

  it('is saved also when it can’t be read back', async () => {
    type('Nickname', 'Ida');
    respond('GET /account/profile', refusal(500, 'Busy'));
    await press('Save Profile');
    expect(alerts()).toEqual([['Saved', 'Your profile has been updated.']]);
    expect(screen.getByLabelText('Nickname')).toHaveDisplayValue('Ida');
  });

  it.each(['1234', '123456789012', '+12345', '12a45'])('refuses the QQ number %s', async (qq) => {
    type('QQ', qq);
    await press('Save Profile');
    expect(screen.getByRole('alert')).toHaveTextContent('The QQ number must have 5 to 11 digits.');
    expect(saves()).toEqual([]);
  });

  it.each<[PhotoChoice['outcome'], unknown, string | undefined]>([
    ['refused', {}, 'Allow access to your photo library to choose an avatar.'],
    ['nothing', {}, 'No image was selected.'],
    ['cancelled', {}, undefined],
    ['chosen', refusal(500, 'The disk is full.'), 'The disk is full.'],
    ['chosen', null, 'Operation failed. Please try again later'],
  ])('keeps its picture when another is %s and the server gives %j', async (outcome, reply, message) => {
    const photo = { uri: 'file:///me.png', fileName: 'me.png' } as ImagePickerAsset;
    jest.mocked(choosePhoto).mockResolvedValue({ outcome, photo } as PhotoChoice);
    respond('/business-upload/common-image', reply);
    await press('Replace Image');
    expect(screen.queryByRole('alert')?.props.children).toBe(message);
    await press('Save Profile');
    expect(saves()[0]?.body).toMatchObject({ avatar: account.avatar });
  });
});

it('a saved profile outlives a reload of the account that began before it was saved', async () => {
  const account = { username: 'hansen', nickname: 'Ada' };
  let arrive = (_: string[]) => {};
  respond('/account/permissions', () => new Promise((resolve) => (arrive = resolve)));
  respond('PUT /account/profile', null);
  await openApp('/settings/profile', { account });
  type('Nickname', 'Ida');
  respond('GET /account/profile', { ...account, nickname: 'Ida' });
  await press('Save Profile');
  await act(async () => arrive(['erp:order:view']));
  await pass(100);
  expect(screen.getByLabelText('Nickname')).toHaveDisplayValue('Ida');
  expect(useSessionStore.getState().permissions).toEqual(['erp:order:view']);
});

describe('the password', () => {
  const fill = (...texts: string[]) =>
    ['Current Password', 'New Password', 'Confirm New Password'].forEach((label, index) => type(label, texts[index]!));

  it.each([
    ['', 'secret', 'secret', 'Enter the current password, the new password, and its confirmation.'],
    ['old', 'short', 'other', 'The new password must have at least 6 characters.'],
    ['old', 'secret', 'Secret', 'The new password and its confirmation do not match.'],
  ])('isn’t changed from "%s" to "%s" and "%s"', async (current, next, confirmation, message) => {
    await openApp('/settings/password', {});
    fill(current, next, confirmation);
    await press('Change Password');
    expect(screen.getByRole('alert')).toHaveTextContent(message);
    expect(requests('/account/password')).toEqual([]);
  });

  it('may have changed although no answer came', async () => {
    await openApp('/settings/password', {});
    respond('/auth/captcha/public-key', { publicKey: passwordKey().publicKey });
    respond('/account/password', refusal(500, undefined, 504));
    fill('old', 'secret', 'secret');
    await press('Change Password');
    expect(screen.getByRole('alert')).toHaveTextContent(/if the current one is refused, the new one is valid/);
    expect(alerts()).toEqual([]);
    expect(screen.getByRole('button', { name: 'Change Password' })).toBeEnabled();
  });

  it('of who signs in meanwhile isn’t changed', async () => {
    await openApp('/settings/password', {});
    respond('/auth/captcha/img', { id: '1', img: '' });
    let giveKey = () => {};
    const key = new Promise((resolve) => (giveKey = () => resolve({ publicKey: passwordKey().publicKey })));
    respond('/auth/captcha/public-key', () => key);
    respond('/account/password', null);
    fill('old', 'secret', 'secret');
    await press('Change Password');
    await changePerson();
    giveKey();
    await pass(100);
    expect(requests('/account/password')).toEqual([]);
  });

  it('goes out encrypted, and the person signs in again with it', async () => {
    const { publicKey, decrypt } = passwordKey();
    await openApp('/settings/password', {});
    respond('/auth/captcha/public-key', { publicKey });
    respond('/auth/captcha/img', { id: '1', img: '' });
    respond('/account/password', null);
    fill('   ', 'Größe-42', 'Größe-42');
    await press('Change Password');
    const body = requests('/account/password')[0]?.body as Record<string, string>;
    expect(decrypt(body.oldPasswordEncrypted!)).toBe('   ');
    expect(decrypt(body.newPasswordEncrypted!)).toBe('Größe-42');
    expect(screen.getByLabelText('New Password')).toHaveDisplayValue('');
    expect(screen.queryByRole('button', { name: 'Sign In' })).toBeNull();

    await answer('OK');
    expect(screen.getByRole('button', { name: 'Sign In' })).toBeVisible();
  });
});

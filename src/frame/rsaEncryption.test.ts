import { passwordKey } from '@/testing/passwordKey';
import { encryptForKey } from './rsaEncryption';

it.each([
  { bits: 1024, type: 'spki' },
  { bits: 2048, type: 'pkcs1' },
  // Half of the results are a byte shorter than the key.
  { bits: 1025, type: 'spki' },
  { bits: 1031, type: 'pkcs1' },
] as const)('the server reads the password with its key of $bits bits ($type)', ({ bits, type }) => {
  const { publicKey, decrypt } = passwordKey(bits, type);
  const encrypted = Array.from({ length: 12 }, () => encryptForKey('Pässwörd 密码', publicKey));
  for (const text of encrypted) {
    expect(atob(text)).toHaveLength(Math.ceil(bits / 8));
    expect(decrypt(text)).toBe('Pässwörd 密码');
  }
  expect(new Set(encrypted).size).toBe(12);
});

it('takes as many bytes as the key holds, and says so when there are more', () => {
  const { publicKey, decrypt } = passwordKey();
  const longest = `${'密'.repeat(28)}ab`;
  expect(decrypt(encryptForKey(longest, publicKey))).toBe(longest);
  expect(() => encryptForKey(`${longest}c`, publicKey)).toThrow('Password content is too long for RSA encryption.');
});

it.each(['', 'no key', '-----BEGIN PUBLIC KEY-----\nMAA=\n-----END PUBLIC KEY-----'])(
  'encrypts nothing with %j for a key',
  (publicKey) => expect(() => encryptForKey('demo1234', publicKey)).toThrow(),
);

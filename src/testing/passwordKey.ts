import { constants, generateKeyPairSync, privateDecrypt } from 'node:crypto';

/** The server's key pair: what it publishes, and how it reads a password. */
export function passwordKey(bits = 1024, type: 'spki' | 'pkcs1' = 'spki') {
  const { publicKey, privateKey } = generateKeyPairSync('rsa', {
    modulusLength: bits,
    publicKeyEncoding: { type, format: 'pem' },
    privateKeyEncoding: { type: 'pkcs8', format: 'pem' },
  });
  const decrypt = (encrypted: string) => {
    const data = Uint8Array.from(atob(encrypted), (character) => character.charCodeAt(0));
    const options = { key: privateKey, padding: constants.RSA_PKCS1_OAEP_PADDING, oaepHash: 'sha1' };
    return new TextDecoder().decode(privateDecrypt(options, data));
  };
  return { publicKey, decrypt };
}

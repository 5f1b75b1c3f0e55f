/*
 * Creates an RSA key pair, exports the public half, and decrypts with the private half what was
 * encrypted with it.
 */
import { constants, generateKeyPairSync, privateDecrypt } from 'node:crypto';

import { refuse } from './router';
import { textOf } from './values';

/**
 * Made anew at each start, so a password encrypted before a restart can't be read afterwards.
 */
const keys = generateKeyPairSync('rsa', {
  modulusLength: 2048,
  publicKeyEncoding: { type: 'spki', format: 'pem' },
  privateKeyEncoding: { type: 'pkcs8', format: 'pem' },
});

export const { publicKey } = keys;

/** Reads a password that the app has encrypted with the public key. */
export function decrypt(encrypted: unknown): string {
  // Padding and hash must match those the sender used, or decryption fails.
  const key = { key: keys.privateKey, padding: constants.RSA_PKCS1_OAEP_PADDING, oaepHash: 'sha1' };
  try {
    return privateDecrypt(key, Buffer.from(textOf(encrypted), 'base64')).toString('utf8');
  } catch {
    return refuse('The password is not encrypted with the current public key.');
  }
}

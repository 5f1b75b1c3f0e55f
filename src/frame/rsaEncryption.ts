import { sha1 } from '@noble/hashes/legacy.js';
import { getRandomBytes } from 'expo-crypto';
import { translateApp } from '@/i18n/i18n';

/** RSAES-OAEP with SHA-1 and an empty label, as the server decrypts it; the result is Base64. */
export function encryptForKey(password: string, publicKey: string): string {
  const { modulus, exponent } = readPublicKey(publicKey);
  const size = Math.ceil(modulus.toString(2).length / 8);
  const message = new TextEncoder().encode(password);
  if (message.length > size - 2 * hashSize - 2)
    throw new Error(translateApp('auth.errors.passwordTooLongForEncryption'));

  const data = new Uint8Array(size - hashSize - 1);
  data.set(sha1(new Uint8Array()));
  data[data.length - message.length - 1] = 1;
  data.set(message, data.length - message.length);
  const seed = getRandomBytes(hashSize);
  const maskedData = xor(data, mask(seed, data.length));
  const maskedSeed = xor(seed, mask(maskedData, hashSize));

  const encrypted = power(toNumber([...maskedSeed, ...maskedData]), exponent, modulus);
  const hex = encrypted.toString(16).padStart(size * 2, '0');
  return btoa(hex.replace(/../g, (byte) => String.fromCharCode(parseInt(byte, 16))));
}

const hashSize = 20;

/** MGF1 with SHA-1. */
function mask(seed: Uint8Array, length: number): Uint8Array {
  const blocks: number[] = [];
  for (let counter = 0; blocks.length < length; counter++) {
    blocks.push(...sha1(Uint8Array.from([...seed, 0, 0, counter >> 8, counter & 255])));
  }
  return Uint8Array.from(blocks.slice(0, length));
}

function xor(bytes: Uint8Array, other: Uint8Array): Uint8Array {
  return bytes.map((byte, index) => byte ^ (other[index] ?? 0));
}

function power(base: bigint, exponent: bigint, modulus: bigint): bigint {
  let result = 1n;
  for (let factor = base % modulus, rest = exponent; rest > 0n; rest >>= 1n, factor = (factor * factor) % modulus) {
    if (rest & 1n) result = (result * factor) % modulus;
  }
  return result;
}

function toNumber(bytes: Iterable<number>): bigint {
  let hex = '0x0';
  for (const byte of bytes) hex += byte.toString(16).padStart(2, '0');
  return BigInt(hex);
}

/** Not for the person to read: no plain `Error`, whose message the screens would show. */
const unreadable = () => new SyntaxError('The public key is not readable.');

/** Both PEM forms of an RSA public key: with the algorithm's name around it (SPKI), or bare (PKCS #1). */
function readPublicKey(pem: string): { modulus: bigint; exponent: bigint } {
  const base64 = pem.replace(/-----[^-]+-----|\s/g, '');
  const bytes = Uint8Array.from(atob(base64), (character) => character.charCodeAt(0));
  const [first, second] = readSequence(contentOf(bytes));
  if (!first || !second) throw unreadable();
  if (first.tag === tags.integer) return { modulus: toNumber(first.content), exponent: toNumber(second.content) };
  // A bit string begins with the count of its unused bits.
  const [modulus, exponent] = readSequence(contentOf(second.content.subarray(1)));
  if (!modulus || !exponent) throw unreadable();
  return { modulus: toNumber(modulus.content), exponent: toNumber(exponent.content) };
}

const tags = { integer: 0x02, sequence: 0x30 };
type DerValue = { tag: number; content: Uint8Array };

function contentOf(bytes: Uint8Array): Uint8Array {
  const [outer] = readSequence(bytes);
  if (outer?.tag !== tags.sequence) throw unreadable();
  return outer.content;
}

function readSequence(bytes: Uint8Array): DerValue[] {
  const values: DerValue[] = [];
  for (let at = 0; at < bytes.length;) {
    const tag = bytes[at] ?? 0;
    let length = bytes[at + 1] ?? 0;
    let start = at + 2;
    if (length > 127) {
      const lengthBytes = length & 127;
      length = Number(toNumber(bytes.subarray(start, start + lengthBytes)));
      start += lengthBytes;
    }
    values.push({ tag, content: bytes.subarray(start, start + length) });
    at = start + length;
  }
  return values;
}

/** What the tests use of Node.js: with all of its types the app would be checked as a Node.js program. */
declare module 'node:crypto' {
  type Pem<Type> = { type: Type; format: 'pem' };
  export const constants: { RSA_PKCS1_OAEP_PADDING: number };
  export function generateKeyPairSync(
    type: 'rsa',
    options: {
      modulusLength: number;
      publicKeyEncoding: Pem<'spki' | 'pkcs1'>;
      privateKeyEncoding: Pem<'pkcs8'>;
    },
  ): { publicKey: string; privateKey: string };
  export function privateDecrypt(
    options: { key: string; padding: number; oaepHash: string },
    data: Uint8Array,
  ): Uint8Array;
}

declare module 'node:fs' {
  export function readdirSync(folder: string): string[];
  export function readFileSync(file: string, encoding: 'utf8'): string;
}

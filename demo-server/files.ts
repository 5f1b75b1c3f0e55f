/*
 * Keeps files in the memory of the process, under a key: a logo from the start, and whatever
 * `storeFile` accepts. `fileWith` reads from the same map, so an upload can be fetched until the
 * server stops.
 */
import { randomUUID } from 'node:crypto';

import { refuse } from './router';

const megabyte = 1024 * 1024;

const logo = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 96 96" width="96" height="96">
  <circle cx="48" cy="48" r="48" fill="#e8f5ec"/>
  <path d="M48 80C26 72 20 50 26 26c20 0 38 14 22 54z" fill="#1f9d61"/>
  <path d="M48 80c-8-24 4-40 26-42 4 20-6 38-26 42z" fill="#f59e0b"/>
</svg>`;

const files = new Map<string, File>([['logo.svg', new File([logo], 'logo.svg', { type: 'image/svg+xml' })]]);

export const fileWith = (key: string): File => files.get(key) ?? refuse('No such file.', 404);

export function storeFile(file: unknown, types: string[], megabytes: number) {
  if (!(file instanceof File)) return refuse('The form has no file.');
  if (!types.includes(file.type)) return refuse(`Files of the type ${file.type || '"unknown"'} are not accepted.`);
  // A file of exactly the limit still passes; 5 MB are 5,242,880 bytes.
  if (file.size > megabytes * megabyte) return refuse(`The file is larger than ${megabytes} MB.`);
  // The random part keeps uploads of the same name apart. The ending comes from the type, not the
  // name: `image/jpeg` gives `.jpeg`.
  const key = `${randomUUID()}.${file.type.split('/')[1]}`;
  files.set(key, file);
  // The app takes https addresses only. Nothing answers here: a browser test routes them to /api/files/.
  return { url: `https://files.demo.invalid/${key}`, key, name: file.name, mimeType: file.type, size: file.size };
}

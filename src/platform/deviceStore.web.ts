import type { DeviceStore } from './deviceStore';

/** Nothing personal, and the first text waits for it. */
const plainKeys = new Set(['zentrova.erp.staff.locale.v1']);

/**
 * What the browser keeps lies in localStorage, encrypted by a key that no script can read out.
 * Where the page has no WebCrypto (a plain http address), it lasts for this visit only.
 */
const thisVisit = new Map<string, string>();
const canEncrypt = () =>
  typeof crypto !== 'undefined' && crypto.subtle !== undefined && typeof indexedDB !== 'undefined';

export const deviceStore: DeviceStore = {
  async get(key) {
    if (plainKeys.has(key)) return localStorage.getItem(key);
    if (!canEncrypt()) return thisVisit.get(key) ?? null;
    const stored = localStorage.getItem(key);
    return stored === null ? null : decrypt(stored);
  },
  async set(key, value) {
    if (plainKeys.has(key)) localStorage.setItem(key, value);
    else if (canEncrypt()) localStorage.setItem(key, await encrypt(value));
    else thisVisit.set(key, value);
  },
  async delete(key) {
    thisVisit.delete(key);
    localStorage.removeItem(key);
  },
};

const ivLength = 12;

async function encrypt(text: string): Promise<string> {
  const iv = crypto.getRandomValues(new Uint8Array(ivLength));
  const data = await crypto.subtle.encrypt({ name: 'AES-GCM', iv }, await storageKey(), new TextEncoder().encode(text));
  return btoa(String.fromCharCode(...iv) + binaryText(new Uint8Array(data)));
}

async function decrypt(stored: string): Promise<string | null> {
  const key = await storageKey();
  try {
    const bytes = Uint8Array.from(atob(stored), (character) => character.charCodeAt(0));
    const iv = bytes.subarray(0, ivLength);
    const text = await crypto.subtle.decrypt({ name: 'AES-GCM', iv }, key, bytes.subarray(ivLength));
    return new TextDecoder().decode(text);
  } catch {
    // Its key went with the browser's other data: nobody can read this value again.
    return null;
  }
}

function binaryText(bytes: Uint8Array): string {
  let text = '';
  for (const byte of bytes) text += String.fromCharCode(byte);
  return text;
}

let openedKey: Promise<CryptoKey> | undefined;

function storageKey(): Promise<CryptoKey> {
  openedKey ??= loadOrCreateKey().catch((error: unknown) => {
    openedKey = undefined;
    throw error;
  });
  return openedKey;
}

async function loadOrCreateKey(): Promise<CryptoKey> {
  const fresh = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, ['encrypt', 'decrypt']);
  const opening = indexedDB.open('zentrova.erp.staff', 1);
  opening.onupgradeneeded = () => opening.result.createObjectStore('keys');
  const database = await resultOf(opening);
  try {
    const keys = database.transaction('keys', 'readwrite').objectStore('keys');
    const existing = await resultOf<CryptoKey | undefined>(keys.get('storage'));
    if (existing) return existing;
    await resultOf(keys.put(fresh, 'storage'));
    return fresh;
  } finally {
    database.close();
  }
}

function resultOf<T>(request: IDBRequest<T>): Promise<T> {
  return new Promise((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error ?? new Error('The browser storage is not available.'));
  });
}

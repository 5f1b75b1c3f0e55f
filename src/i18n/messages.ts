import type authRegistrationMessages from './messages/authRegistrationMessages.json';
import type coreMessages from './messages/coreMessages.json';
import type customersMessages from './messages/customersMessages.json';
import type detailsMessages from './messages/detailsMessages.json';
import type financeMessages from './messages/financeMessages.json';
import type mainOverviewMessages from './messages/mainOverviewMessages.json';
import type operationsMessages from './messages/operationsMessages.json';
import type ordersMessages from './messages/ordersMessages.json';
import type purchaseMessages from './messages/purchaseMessages.json';
import type reportsMessages from './messages/reportsMessages.json';
import type settingsMessages from './messages/settingsMessages.json';
import type workbenchMessages from './messages/workbenchMessages.json';
import type { AppLocale } from './locales';

/** Every text of the app by its key; each key stands in one dictionary only. */
export type MessageKey =
  | keyof typeof authRegistrationMessages
  | keyof typeof coreMessages
  | keyof typeof customersMessages
  | keyof typeof detailsMessages
  | keyof typeof financeMessages
  | keyof typeof mainOverviewMessages
  | keyof typeof operationsMessages
  | keyof typeof ordersMessages
  | keyof typeof purchaseMessages
  | keyof typeof reportsMessages
  | keyof typeof settingsMessages
  | keyof typeof workbenchMessages;

/** `core` is all that signing in needs; `rest` is everything else. */
export type MessagePart = 'core' | 'rest';

type MessageFile = () => Promise<{ default: Partial<Record<MessageKey, string>> }>;

// Written by scripts/generate.js. Each import names its file, so that the browser loads just that one.
const files: Record<AppLocale, Record<MessagePart, MessageFile>> = {
  'zh-CN': { core: () => import('./generated/zh-CN.core.json'), rest: () => import('./generated/zh-CN.rest.json') },
  'zh-TW': { core: () => import('./generated/zh-TW.core.json'), rest: () => import('./generated/zh-TW.rest.json') },
  'en-US': { core: () => import('./generated/en-US.core.json'), rest: () => import('./generated/en-US.rest.json') },
  'id-ID': { core: () => import('./generated/id-ID.core.json'), rest: () => import('./generated/id-ID.rest.json') },
  'ja-JP': { core: () => import('./generated/ja-JP.core.json'), rest: () => import('./generated/ja-JP.rest.json') },
  'de-DE': { core: () => import('./generated/de-DE.core.json'), rest: () => import('./generated/de-DE.rest.json') },
};

const loaded = new Map<AppLocale, { parts: Set<MessagePart>; texts: Map<string, string> }>();

/** Loads what is missing; fails when the browser can't reach a file. */
export async function loadMessages(locale: AppLocale, parts: Iterable<MessagePart>): Promise<void> {
  const language = languageOf(locale);
  await Promise.all(
    [...parts].map(async (part) => {
      if (language.parts.has(part)) return;
      const file = await files[locale][part]();
      for (const [key, text] of Object.entries(file.default)) language.texts.set(key, text);
      language.parts.add(part);
    }),
  );
}

export function hasMessages(locale: AppLocale, part: MessagePart): boolean {
  return loaded.get(locale)?.parts.has(part) ?? false;
}

export type MessageParams = Record<string, string | number | boolean | null | undefined>;

/** The text of a key with its placeholders filled; a key without a text shows as itself. */
export function lookUp(locale: AppLocale, key: MessageKey, params?: MessageParams): string {
  const text = loaded.get(locale)?.texts.get(key) ?? key;
  if (!params) return text;
  return text.replace(/\{([A-Za-z0-9_]+)\}/g, (placeholder, name: string) => {
    const value = Object.hasOwn(params, name) ? params[name] : undefined;
    return value === undefined ? placeholder : String(value);
  });
}

function languageOf(locale: AppLocale) {
  const known = loaded.get(locale);
  if (known) return known;
  const fresh = { parts: new Set<MessagePart>(), texts: new Map<string, string>() };
  loaded.set(locale, fresh);
  return fresh;
}

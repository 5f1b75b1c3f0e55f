// Texts that this server writes in the language of the app. In records and refusals they lie in all languages, and the
// reply takes the one of its reader.

import { readdirSync, readFileSync } from 'node:fs';

export type Words = Record<'zh-CN' | 'zh-TW' | 'en-US' | 'id-ID' | 'ja-JP' | 'de-DE', string>;
export type Text = string | Words;

/** A word in all languages, in this order. */
export const inAll = (...[zhCN, zhTW, en, id, ja, de]: [string, string, string, string, string, string]): Words => ({
  'zh-CN': zhCN,
  'zh-TW': zhTW,
  'en-US': en,
  'id-ID': id,
  'ja-JP': ja,
  'de-DE': de,
});

const isWords = (value: unknown): value is Words => typeof value === 'object' && value !== null && 'en-US' in value;

export const inLanguage = (text: Text, locale: string): string =>
  typeof text === 'string' ? text : locale in text ? text[locale as keyof Words] : text['en-US'];

/** What a text says in each of its languages. */
export const formsOf = (text: Text | undefined): string[] =>
  typeof text === 'object' ? Object.values(text) : text ? [text] : [];

/** Whether two texts say the same in some language. */
export const sameText = (one: Text | undefined, other: Text | undefined): boolean =>
  formsOf(one).some((form) => formsOf(other).includes(form));

/** The text to keep when a form is saved. One that was left as it was keeps its other languages. */
export const savedText = (known: Text | undefined, sent: string): Text =>
  known && sameText(known, sent) ? known : sent;

/** A reply as JSON, with its texts in this language. */
export const written = (reply: unknown, locale: string): string =>
  JSON.stringify(reply, (_, value: unknown) => (isWords(value) ? inLanguage(value, locale) : value));

const dictionaries = new URL('../src/i18n/messages/', import.meta.url);
const appTexts: Record<string, Words | undefined> = Object.assign(
  {},
  ...readdirSync(dictionaries).map((file) => JSON.parse(readFileSync(new URL(file, dictionaries), 'utf8'))),
);

/** A text of the app itself, so that a state has the same word in a filter, on a card and in a record. */
export function appText(key: string): Words {
  const text = appTexts[key];
  if (!text) throw new Error(`The app has no text "${key}".`);
  return text;
}

/** Puts values into the "{name}" of a text; a value may be a text in all languages itself. */
export const withValues = (words: Words, values: Record<string, Text | number>): Words =>
  Object.fromEntries(
    Object.entries(words).map(([locale, text]) => [
      locale,
      text.replace(/\{(\w+)\}/g, (_, name: string) => inLanguage(toText(values[name]), locale)),
    ]),
  ) as Words;

/** Several texts in one, in each language. */
export const joined = (separator: string, ...texts: Text[]): Words =>
  Object.fromEntries(
    Object.keys(appText('common.cancel')).map((locale) => [
      locale,
      texts.map((text) => inLanguage(text, locale)).join(separator),
    ]),
  ) as Words;

const toText = (value: Text | number | undefined): Text => (typeof value === 'object' ? value : String(value ?? ''));

import { deviceLanguage } from '@/platform/deviceLanguage';

/** In the order of the language picker. */
export const appLocales = ['zh-CN', 'zh-TW', 'en-US', 'id-ID', 'ja-JP', 'de-DE'] as const;
export type AppLocale = (typeof appLocales)[number];

export const appLocaleLabels: Record<AppLocale, string> = {
  'zh-CN': '简体中文',
  'zh-TW': '繁體中文',
  'en-US': 'English',
  'id-ID': 'Bahasa Indonesia',
  'ja-JP': '日本語',
  'de-DE': 'Deutsch',
};

const traditionalChinese = ['zh-tw', 'zh-hk', 'zh-hant'];
const byBeginning: [string, AppLocale][] = [
  ['en', 'en-US'],
  ['id', 'id-ID'],
  ['in', 'id-ID'],
  ['ja', 'ja-JP'],
  ['de', 'de-DE'],
];

export function normalizeAppLocale(languageTag: string | null | undefined): AppLocale {
  const tag = (languageTag ?? '').replaceAll('_', '-');
  const exact = appLocales.find((locale) => locale === tag);
  if (exact) return exact;
  const lower = tag.toLowerCase();
  if (traditionalChinese.includes(lower)) return 'zh-TW';
  return byBeginning.find(([beginning]) => lower.startsWith(beginning))?.[1] ?? 'zh-CN';
}

export function systemLocale(): AppLocale {
  return normalizeAppLocale(deviceLanguage());
}

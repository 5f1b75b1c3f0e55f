import { getLocales } from 'expo-localization';

export function deviceLanguage(): string | undefined {
  const language = getLocales()[0];
  // A phone in Taiwan says "zh-Hant-TW": how the language is written tells more than where.
  return language?.languageScriptCode
    ? `${language.languageCode}-${language.languageScriptCode}`
    : language?.languageTag;
}

import { useEffect } from 'react';
import { create } from 'zustand';
import { getSecureItem, setSecureItem } from '@/platform/secureStorage';
import { normalizeAppLocale, systemLocale, type AppLocale } from './locales';
import { hasMessages, loadMessages, lookUp, type MessageKey, type MessageParams, type MessagePart } from './messages';

const storageKey = 'zentrova.erp.staff.locale.v1';

/** What `t` is: looks a text up and fills it in. */
export type Translate = (key: MessageKey, params?: MessageParams) => string;

/** What `useI18n` gives: one record for each language, so that what depends on `t` follows a switch only. */
type Language = {
  locale: AppLocale;
  t: Translate;
  /** The first text in both Chinese languages, the second in all others. */
  text: (chinese: string, other: string) => string;
  isEnglish: boolean;
  setLocale: (locale: AppLocale) => Promise<void>;
};

type I18nState = {
  locale: AppLocale;
  language: Language;
  /** The device has said which language was chosen. */
  hydrated: boolean;
  hydrateLocale: () => Promise<void>;
  setLocale: (locale: AppLocale) => Promise<void>;
  loadRest: () => Promise<void>;
};

/** A switch loads the parts that are in use; only the newest one takes effect. */
const partsInUse = new Set<MessagePart>(['core']);
let newestChoice = 0;

export const useI18nStore = create<I18nState>((set, get) => ({
  locale: 'zh-CN',
  language: languageFor('zh-CN'),
  hydrated: false,

  async hydrateLocale() {
    const choice = newestChoice;
    let locale: AppLocale = 'zh-CN';
    let hydrated = false;
    try {
      locale = normalizeAppLocale((await getSecureItem(storageKey)) || systemLocale());
      hydrated = true;
    } catch {
      // The app starts in Chinese when the device can't say what was chosen.
    }
    await retryUntilSuccess(() => loadPartsInUse(locale));
    if (choice === newestChoice) set({ locale, language: languageFor(locale), hydrated });
  },

  async setLocale(locale) {
    const choice = ++newestChoice;
    await loadPartsInUse(locale);
    if (choice !== newestChoice) return;
    if (locale !== get().locale) set({ locale, language: languageFor(locale) });
    await setSecureItem(storageKey, locale);
  },

  async loadRest() {
    partsInUse.add('rest');
    await retryUntilSuccess(() => loadPartsInUse(get().locale));
    // Has the screens look their texts up again.
    set({});
  },
}));

/** Includes parts that come into use meanwhile: somebody signs in while the language is still on its way. */
async function loadPartsInUse(locale: AppLocale): Promise<void> {
  while ([...partsInUse].some((part) => !hasMessages(locale, part))) await loadMessages(locale, partsInUse);
}

/** Nothing can be shown without texts. */
async function retryUntilSuccess(load: () => Promise<void>): Promise<void> {
  for (;;) {
    try {
      return await load();
    } catch {
      await new Promise((resolve) => setTimeout(resolve, 2000));
    }
  }
}

function languageFor(locale: AppLocale): Language {
  const chinese = locale === 'zh-CN' || locale === 'zh-TW';
  return {
    locale,
    t: (key, params) => lookUp(locale, key, params),
    text: (chineseText, other) => (chinese ? chineseText : other),
    isEnglish: !chinese,
    setLocale: (next) => useI18nStore.getState().setLocale(next),
  };
}

export function useI18n(): Language {
  return useI18nStore((state) => state.language);
}

/** The same look-up outside screens; a text once made doesn't follow a later switch. */
export function translateApp(key: MessageKey, params?: MessageParams): string {
  return lookUp(useI18nStore.getState().locale, key, params);
}

/** Loads the texts of all screens behind the sign-in, and is true once they can be shown. */
export function useAllMessages(): boolean {
  useEffect(() => void useI18nStore.getState().loadRest(), []);
  return useHasMessages('rest');
}

/** True once the texts of a part can be shown in the current language. */
export function useHasMessages(part: MessagePart): boolean {
  return useI18nStore((state) => hasMessages(state.locale, part));
}

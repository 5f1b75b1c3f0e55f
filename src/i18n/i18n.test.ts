import { readdirSync, readFileSync } from 'node:fs';
import { act, renderHook } from '@testing-library/react-native';
import * as localization from 'expo-localization';
import * as device from '@/platform/deviceLanguage';
import { deviceStore } from '@/platform/deviceStore';
import { translateApp, useI18n, useI18nStore } from './i18n';
import { appLocales, normalizeAppLocale, type AppLocale } from './locales';
import type { MessageKey, MessageParams } from './messages';

const storageKey = 'zentrova.erp.staff.locale.v1';
const { setLocale, hydrateLocale } = useI18nStore.getState();
const restart = () => {
  useI18nStore.setState(useI18nStore.getInitialState(), true);
  return hydrateLocale();
};

let mockOffline = false;
jest.mock('./generated/id-ID.core.json', () => {
  if (mockOffline) throw new Error('Failed to fetch');
  return jest.requireActual('./generated/id-ID.core.json');
});

beforeEach(() => deviceStore.delete(storageKey));
afterEach(() => jest.restoreAllMocks());

it('has every text in six languages, with the same placeholders, under one key', () => {
  const folder = 'src/i18n/messages/';
  const placeholders = (text: string) => [...new Set(text.match(/\{\w+\}/g))].sort().join();
  const known = new Set<string>();
  const faults: string[] = [];
  for (const file of readdirSync(folder)) {
    const source = readFileSync(folder + file, 'utf8');
    const entries: Record<string, Record<string, string>> = JSON.parse(source);
    // A reader of JSON takes the last of two entries without a word.
    for (const [, key = ''] of source.matchAll(/^ {2}"(.+?)": \{/gm)) {
      if (known.has(key)) faults.push(`${key} stands twice`);
      known.add(key);
    }
    for (const [key, texts] of Object.entries(entries)) {
      if (!known.has(key)) faults.push(`${key} is written in another way than its neighbours`);
      if (Object.keys(texts).sort().join() !== [...appLocales].sort().join()) faults.push(`${key} lacks a language`);
      if (Object.values(texts).some((text) => !text.trim())) faults.push(`${key} has an empty text`);
      if (new Set(Object.values(texts).map(placeholders)).size > 1) faults.push(`${key} has other placeholders`);
    }
  }
  expect(faults).toEqual([]);
  expect(known.size).toBeGreaterThan(3000);
});

it.each<[AppLocale, (string | null)[]]>([
  ['zh-TW', ['zh-TW', 'zh_TW', 'zh-tw', 'ZH-HK', 'zh-Hant']],
  ['zh-CN', ['zh-Hant-TW', 'zh-Hans-CN', 'fr-FR', '', null]],
  ['en-US', ['en-GB', 'EN', 'English']],
  ['id-ID', ['id', 'in-ID']],
  ['ja-JP', ['ja']],
  ['de-DE', ['de-DE', 'de_AT']],
])('speaks %s to %j', (locale, tags) => {
  expect(tags.map(normalizeAppLocale)).toEqual(tags.map(() => locale));
});

it.each<[MessageKey, MessageParams | undefined, string]>([
  ['query.requestFailed', { status: 502 }, 'Request failed (502)'],
  ['query.requestFailed', { status: null }, 'Request failed (null)'],
  ['query.requestFailed', { status: '{status}', other: 1 }, 'Request failed ({status})'],
  ['query.requestFailed', undefined, 'Request failed ({status})'],
  ['pagination.summary', { page: 1, total: 0 }, 'Page 1/{totalPages} · 0 items'],
  ['no.such.text' as MessageKey, { status: 1 }, 'no.such.text'],
])('fills %s with %j', async (key, params, text) => {
  await setLocale('en-US');
  expect(translateApp(key, params)).toBe(text);
});

describe('the language', () => {
  const shown = () => [useI18nStore.getState().locale, translateApp('common.cancel')];
  const german = ['de-DE', 'Abbrechen'];
  const japanese = ['ja-JP', 'キャンセル'];

  it('is the device’s at the first start, and the chosen one ever after', async () => {
    jest.spyOn(device, 'deviceLanguage').mockReturnValue('de-AT');
    await restart();
    expect(shown()).toEqual(german);
    await deviceStore.set(storageKey, '');
    await restart();
    expect(shown()).toEqual(german);

    await setLocale('ja-JP');
    expect(await deviceStore.get(storageKey)).toBe('ja-JP');
    await restart();
    expect(shown()).toEqual(japanese);
  });

  it.each([
    [{ languageTag: 'zh-Hant-TW', languageCode: 'zh', languageScriptCode: 'Hant' }, 'zh-TW'],
    [{ languageTag: 'zh-Hans-SG', languageCode: 'zh', languageScriptCode: 'Hans' }, 'zh-CN'],
    [{ languageTag: 'en-GB', languageCode: 'en', languageScriptCode: null }, 'en-US'],
  ])('of a phone with %j is %s', async (language, locale) => {
    jest.spyOn(localization, 'getLocales').mockReturnValue([language as localization.Locale]);
    await restart();
    expect(useI18nStore.getState().locale).toBe(locale);
  });

  it('is Chinese when the device can’t say which one was chosen', async () => {
    jest.spyOn(deviceStore, 'get').mockRejectedValueOnce(new Error('Locked'));
    await restart();
    expect(shown()).toEqual(['zh-CN', '取消']);
  });

  it('is the one chosen while the restore was still reading', async () => {
    const slowRead = new Promise<string>((resolve) => setTimeout(() => resolve('de-DE'), 20));
    jest.spyOn(deviceStore, 'get').mockReturnValueOnce(slowRead);
    await Promise.all([restart(), setLocale('ja-JP')]);
    expect(shown()).toEqual(japanese);
  });

  it('shows before it is kept, and also when it can’t be', async () => {
    await setLocale('ja-JP');
    jest.spyOn(deviceStore, 'set').mockRejectedValueOnce(new Error('Full'));
    await expect(setLocale('de-DE')).rejects.toThrow('Full');
    expect(shown()).toEqual(german);
  });

  it('stays when the texts of the new one can’t be loaded', async () => {
    await setLocale('de-DE');
    mockOffline = true;
    await expect(setLocale('id-ID')).rejects.toThrow('Failed to fetch');
    expect(shown()).toEqual(german);
    expect(await deviceStore.get(storageKey)).toBe('de-DE');
    mockOffline = false;
    await setLocale('id-ID');
    expect(shown()).toEqual(['id-ID', 'Batal']);
  });

  it('comes with the texts of the screens that open while it is being loaded', async () => {
    await jest.isolateModulesAsync(async () => {
      const fresh = await import('./i18n');
      const { setLocale: change, loadRest } = fresh.useI18nStore.getState();
      await Promise.all([change('de-DE'), loadRest()]);
      expect(fresh.translateApp('finance.action.refresh')).toBe('Aktualisieren');
    });
  });

  it('gives a screen the same look-up until it changes', async () => {
    await setLocale('de-DE');
    const { result, rerender } = renderHook(useI18n);
    const before = result.current;
    rerender(undefined);
    await act(() => setLocale('de-DE'));
    expect(result.current).toBe(before);
    await act(() => setLocale('ja-JP'));
    expect(result.current.t).not.toBe(before.t);
    expect([before.t('common.cancel'), result.current.t('common.cancel')]).toEqual(['Abbrechen', 'キャンセル']);
  });
});

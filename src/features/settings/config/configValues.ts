import { labelOf } from '@/frame/codes';
import { display, joinedTexts } from '@/frame/values';
import type { Translate } from '@/i18n/i18n';
import type { MessageKey } from '@/i18n/messages';

export type Settings = Record<string, unknown>;

/** The text of a setting; most look at nothing but its value. */
export type Show = (value: unknown, t: Translate, settings: Settings) => string;

/** The texts of a switch that is on, and of one that is off. */
const wordings = {
  adjustable: ['adjustable', 'notAdjustable'],
  allowed: ['allowed', 'forbidden'],
  enabled: ['enabled', 'disabled'],
  forbidden: ['forbidden', 'allowed'],
  ignore: ['ignore', 'notIgnore'],
  keep: ['keep', 'recalculate'],
  on: ['on', 'off'],
  required: ['required', 'notRequired'],
  sync: ['sync', 'notSync'],
  update: ['update', 'notUpdate'],
  visible: ['visible', 'hidden'],
  yesNo: ['yes', 'no'],
} as const;

export const plain: Show = (value) => display(value);

export const flag =
  (wording: keyof typeof wordings): Show =>
  (value, t) => {
    const isOn = value === true || value === 1 || value === '1' || value === 'true';
    return t(`settings.config.bool.${wordings[wording][isOn ? 0 : 1]}`);
  };

export const days: Show = (value, t) => t('settings.config.format.days', { value: display(value) });

/** One row for two settings. */
export const timeRange =
  (start: string, end: string): Show =>
  (_, t, settings) =>
    t('settings.config.format.timeRange', { start: display(settings[start]), end: display(settings[end]) });

/** A row whose label has another name than its setting. */
export const setting =
  (name: string): Show =>
  (_, __, settings) =>
    display(settings[name]);

export const option =
  (table: Record<string, MessageKey>): Show =>
  (value, t) =>
    labelOf(table, value, t);

export const list = (value: unknown): string => display(Array.isArray(value) ? joinedTexts('、', ...value) : value);

export const optionList =
  (table: Record<string, MessageKey>): Show =>
  (value, t) =>
    list(Array.isArray(value) ? value.map((entry) => labelOf(table, entry, t)) : value);

/** A setting with switches of its own, of which only the first one shows. */
export const switchedOn: Show = (value, t, settings) => {
  const isFilled = typeof value === 'object' && value !== null && Object.keys(value).length > 0;
  return isFilled ? flag('enabled')((value as Settings).enabled, t, settings) : '-';
};

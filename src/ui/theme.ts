import { PixelRatio, type ViewStyle } from 'react-native';

/** The app draws in one light palette and doesn't follow the system's dark mode. */
export const Colors = {
  light: {
    accent: '#0054D0',
    accentSoft: '#DAE2FF',
    amber: '#8F4E00',
    background: '#F8F9FF',
    backgroundElement: '#FFFFFF',
    backgroundMuted: '#EFF4FF',
    backgroundSelected: '#E6EEFF',
    border: '#C2C6D7',
    danger: '#BA1A1A',
    dangerSoft: '#FFDAD6',
    success: '#006C27',
    successSoft: '#DDFBE4',
    text: '#121C2A',
    textSecondary: '#424654',
    textTertiary: '#737686',
    warningSoft: '#FFDCC1',
  },
} as const;

export const white = '#FFFFFF';

export const Spacing = {
  half: 2,
  one: 4,
  two: 8,
  three: 12,
  four: 16,
  five: 20,
  six: 24,
  seven: 32,
  eight: 40,
} as const;

export const Radius = { sm: 8, md: 12, lg: 16, xl: 20, full: 999 } as const;

/** The least that a finger in a glove hits, also where a control is drawn smaller. */
export const touchSize = 44;

/** Some people set their phone's texts to twice their size, some iPhones to three times: no word would fit a line. */
export const mostTextGrowth = 2;

/** A width that gives room to grown texts. Ask for it while rendering. */
export const widthForText = (width: number) => width * Math.min(PixelRatio.getFontScale(), mostTextGrowth);

/** A tap this soon after another still belongs to the first: it mustn't press what has only just appeared there. */
export const doubleTapMs = 400;

/** Without Android's `elevation`, which also lifts a view over its neighbours: the search box would hide its text. */
export const Shadow = {
  card: { boxShadow: '0 4px 12px rgba(0, 84, 208, 0.06)' },
  fab: { boxShadow: '0 8px 16px rgba(0, 84, 208, 0.15)' },
} satisfies Record<string, ViewStyle>;

/** The widest that a screen's column of content grows. */
export const MaxContentWidth = 960;

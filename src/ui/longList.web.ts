import type { ViewStyle } from 'react-native';

/** The browser leaves out the rows that aren't in sight; until it has drawn one, it takes it to be this tall. */
export const longListRow = { contentVisibility: 'auto', containIntrinsicSize: 'auto 96px' } as ViewStyle;

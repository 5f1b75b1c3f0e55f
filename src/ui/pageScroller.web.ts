import type { ViewStyle } from 'react-native';

/** Inside a scrolled flex box the browser lays out the whole page again at every key press. */
export const pageScroller = { display: 'block' } as unknown as ViewStyle;

import type { ViewStyle } from 'react-native';

/** Inside a scrolled flex box the browser lays out the whole page again at every key press. */
export const pageScroller = { display: 'block' } as unknown as ViewStyle;

/** At the end of a list the wheel would go on with the page. */
export const listScroller = { overscrollBehavior: 'contain' } as unknown as ViewStyle;

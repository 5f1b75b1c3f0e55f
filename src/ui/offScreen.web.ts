import type { ViewStyle } from 'react-native';

/**
 * A browser lays out hundreds of cards at each key press. These it leaves out while they are far from the screen, and
 * counts them as high as a card with three short lines.
 */
export const skippedOffScreen = { contentVisibility: 'auto', containIntrinsicHeight: 'auto 61px' } as ViewStyle;

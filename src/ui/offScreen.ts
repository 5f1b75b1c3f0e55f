import type { ViewStyle } from 'react-native';

/** For cards that come by the hundred; a phone takes no harm from those out of sight. */
export const skippedOffScreen: ViewStyle = {};

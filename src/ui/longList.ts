import type { ViewStyle } from 'react-native';

/** For the rows of a page that can hold hundreds of them. Phones lay out only what has changed anyway. */
export const longListRow: ViewStyle = {};

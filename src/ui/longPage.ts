import type { ViewStyle } from 'react-native';

/** The `contentStyle` of a page that can hold hundreds of fields; its content then stands in one column of its own. */
export const longPage: ViewStyle = {};

import type { ViewStyle } from 'react-native';

export const pageScroller: ViewStyle = {};

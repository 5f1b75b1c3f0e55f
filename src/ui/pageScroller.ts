import type { ViewStyle } from 'react-native';

export const pageScroller: ViewStyle = {};

export const listScroller: ViewStyle = {};

import type { TextStyle } from 'react-native';

/** Otherwise a box in a browser is at least as wide as its longest word, and the page scrolls sideways. */
export const longWord = { overflowWrap: 'anywhere' } as TextStyle;

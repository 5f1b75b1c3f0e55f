import type { TextStyle } from 'react-native';

/** For a text with a word that may be longer than its line, such as a link: phones break it by themselves. */
export const longWord: TextStyle = {};

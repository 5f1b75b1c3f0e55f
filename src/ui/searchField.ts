import type { TextInputProps } from 'react-native';

/** What makes a text field one for searching, with the system's button that empties it where there is one. */
export const searchField: TextInputProps = { clearButtonMode: 'while-editing' };

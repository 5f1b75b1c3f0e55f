import type { TextInputProps } from 'react-native';

/** The props that make a text field a search field, with the system's button that empties it where there is one. */
export const searchField: TextInputProps = { clearButtonMode: 'while-editing' };

import type { Ref } from 'react';
import type { View } from 'react-native';

/**
 * A ref for the head of a card: it makes the card around it a group of this name, so that a browser's screen reader
 * tells its buttons and fields from those of the next card. A phone's knows no groups.
 */
export const cardName = (_title: string, _line?: string): Ref<View> => null;

import type { Ref } from 'react';
import type { View } from 'react-native';

/** Several cards may have one title: the line below it tells them apart. */
export const cardName = (title: string, line?: string): Ref<View> => {
  return (head) => {
    const card = (head as HTMLElement | null)?.parentElement;
    // A card that is one button or checkbox is read out whole.
    if (!card || card.closest('[role=button], [role=checkbox], [role=radio]')) return;
    card.setAttribute('role', 'group');
    card.setAttribute('aria-label', [title, line].filter(Boolean).join(', '));
  };
};

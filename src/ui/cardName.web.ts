import type { Ref } from 'react';
import type { View } from 'react-native';

/** Many a title is that of others, too: the line below it tells them apart. */
export const cardName = (title: string, line?: string): Ref<View> => {
  return (head) => {
    const card = (head as HTMLElement | null)?.parentElement;
    // Whoever presses or ticks the whole card hears all that it says.
    if (!card || card.closest('[role=button], [role=checkbox], [role=radio]')) return;
    card.setAttribute('role', 'group');
    card.setAttribute('aria-label', [title, line].filter(Boolean).join(', '));
  };
};

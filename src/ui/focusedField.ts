import { TextInput, type ScrollView } from 'react-native';

/** What one sees of a page: where its scrolled content begins and ends. */
type Seen = { offset: number; height: number };

/**
 * Keeps in sight what one types in when the keyboard takes its room from the page: iOS leaves it under the edge. The
 * lower half stays free for what a search finds.
 */
export function showFocusedField(page: ScrollView | null, { offset, height }: Seen): void {
  const field = TextInput.State.currentlyFocusedInput();
  const view = page?.getNativeScrollRef();
  if (!field || !view) return;
  // The field of another page, which lies over this one, has no place in it.
  field.measureLayout(view, (_left, top, _width, fieldHeight) => {
    const y = top + fieldHeight - height / 2;
    if (y > offset) page?.scrollTo({ y });
  });
}

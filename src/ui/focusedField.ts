import { TextInput, type ScrollView } from 'react-native';

/** The visible stretch of a page's scrolled content. */
type Seen = { offset: number; height: number };

/**
 * Scrolls the field with the focus into sight when the keyboard covers a part of the page: iOS leaves it under the
 * edge. The lower half stays free for what a search finds.
 */
export function showFocusedField(page: ScrollView | null, { offset, height }: Seen): void {
  const field = TextInput.State.currentlyFocusedInput();
  const view = page?.getNativeScrollRef();
  if (!field || !view) return;
  // A field on another page, which lies over this one, has no position in it.
  field.measureLayout(view, (_left, top, _width, fieldHeight) => {
    const y = top + fieldHeight - height / 2;
    if (y > offset) page?.scrollTo({ y });
  });
}

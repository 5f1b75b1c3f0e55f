let heading: HTMLElement | null = null;
/** The control on the page that had the focus last. */
let control: HTMLElement | null = null;
/** The position of that control; the browser keeps it when the control is gone. */
const position = document.createRange();

const fields = 'input, textarea';
const isPhone = matchMedia('(pointer: coarse)').matches;
/** Where the focus may go instead: a card, before its buttons. A phone's keyboard opens only for a touched field. */
const stops = `[role=group], a, button, [tabindex="0"]${isPhone ? '' : `, ${fields}`}`;

/** Covered pages are hidden from screen readers. */
const isLost = (element: Element | null) =>
  !element?.isConnected || element === document.body || !!element.closest('[aria-hidden=true]');

function focus(element: HTMLElement | null): boolean {
  if (element?.matches('h1, [role=group]')) element.setAttribute('tabindex', '-1');
  element?.focus({ preventScroll: true });
  return !!element && document.activeElement === element;
}

/** Sets the focus on a page that comes to the front: to the control where it was `left`, else to the heading. */
export function enterPage(pageHeading: HTMLElement | null, left: HTMLElement | null): void {
  heading = pageHeading;
  if (isLost(document.activeElement)) focus(isLost(left) ? heading : left);
}

/**
 * A button that waits for the server loses the focus, and so does one that disappears when its work is done; a dialog
 * can't give it back to them. The focus returns to the button, else to what stands in its position now, so that a
 * screen reader says the change.
 */
function keepFocus() {
  if (!control || document.activeElement !== document.body) return;
  if (isLost(heading) || document.querySelector('dialog[open]')) return;
  const isThere = control.isConnected && control.matches(stops);
  if (isThere && (control.matches(':disabled') || focus(control))) return;

  let part: Node | null = position.startContainer;
  while (part && !part.contains(heading)) part = part.parentNode;
  const following = [...(part as Element).querySelectorAll<HTMLElement>(stops)].find(
    (stop) => position.comparePoint(stop, 0) > 0 && !stop.matches(':disabled'),
  );
  // A quantity's field stands between its two buttons.
  const field = isPhone ? null : following?.parentElement?.querySelector<HTMLElement>(':scope > input');
  if (!focus(field ?? following ?? null)) focus(heading);
}

new MutationObserver(keepFocus).observe(document.body, {
  childList: true,
  subtree: true,
  attributeFilter: ['disabled'],
});

document.addEventListener('focusin', ({ target }) => {
  const element = target as HTMLElement;
  if (element.closest('dialog')) return;
  control = element;
  position.selectNode(element);
});

// Somebody who leaves a field, or presses beside all controls, wants the focus nowhere.
document.addEventListener('focusout', ({ target, relatedTarget }) => {
  if (!relatedTarget && (target as Element).matches(fields)) control = null;
});
document.addEventListener('pointerdown', ({ target }) => {
  if (!(target as Element).closest('dialog')) control = null;
});

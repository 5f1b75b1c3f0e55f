let heading: HTMLElement | null = null;
/** The control of the page that had the focus last. */
let control: HTMLElement | null = null;
/** Where that is; the browser remembers it when the control is gone. */
const place = document.createRange();

const fields = 'input, textarea';
const isPhone = matchMedia('(pointer: coarse)').matches;
/** What one goes on with: a card, before its buttons. A phone's keyboard opens only for whoever touches a field. */
const stops = `[role=group], a, button, [tabindex="0"]${isPhone ? '' : `, ${fields}`}`;

/** Covered pages are hidden from screen readers. */
const isLost = (element: Element | null) =>
  !element?.isConnected || element === document.body || !!element.closest('[aria-hidden=true]');

function focus(element: HTMLElement | null): boolean {
  if (element?.matches('h1, [role=group]')) element.setAttribute('tabindex', '-1');
  element?.focus({ preventScroll: true });
  return !!element && document.activeElement === element;
}

/** Another page is in front, and the focus went with the one before: it comes back to where it was `left`, else on top. */
export function enterPage(pageHeading: HTMLElement | null, left: HTMLElement | null): void {
  heading = pageHeading;
  if (isLost(document.activeElement)) focus(isLost(left) ? heading : left);
}

/**
 * A button that waits for the server loses the focus, and so does one that has gone when its work is done; a dialog can't
 * give it back to them. It returns to the button, else to what stands in its place now, so that the change is heard.
 */
function keepFocus() {
  if (!control || document.activeElement !== document.body) return;
  if (isLost(heading) || document.querySelector('dialog[open]')) return;
  const isThere = control.isConnected && control.matches(stops);
  if (isThere && (control.matches(':disabled') || focus(control))) return;

  let part: Node | null = place.startContainer;
  while (part && !part.contains(heading)) part = part.parentNode;
  const following = [...(part as Element).querySelectorAll<HTMLElement>(stops)].find(
    (stop) => place.comparePoint(stop, 0) > 0 && !stop.matches(':disabled'),
  );
  // Between the steps of a quantity stands the quantity.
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
  place.selectNode(element);
});

// Who leaves a field, or presses beside all controls, wants none of them.
document.addEventListener('focusout', ({ target, relatedTarget }) => {
  if (!relatedTarget && (target as Element).matches(fields)) control = null;
});
document.addEventListener('pointerdown', ({ target }) => {
  if (!(target as Element).closest('dialog')) control = null;
});

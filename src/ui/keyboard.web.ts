import { Colors, Radius } from './theme';

// `:where` gives way to whatever a control says of its own outline and corners.
const style = document.createElement('style');
style.textContent = `
  :where(:focus-visible) { outline: 2px solid ${Colors.light.accent}; outline-offset: 2px; border-radius: ${Radius.sm}px }
  /* These fill a strip or a menu, whose edge would cut the ring off. */
  :where([role=tab], [role=radio], [aria-current]) { outline-offset: -2px }
  /* A heading takes the focus of a new page, but can't be pressed. */
  :where(h1) { outline: none }
`;
document.head.append(style);

/**
 * The controls that each key presses here. React Native leaves that to the browser, which does nothing for a mere role,
 * nor for a link without an address.
 */
const pressedBy: Record<string, string> = {
  // Buttons as well: once Enter has pressed a tab, Firefox no longer presses them.
  ' ': '[role=tab], [role=radio], [role=checkbox], [role=menuitem], button',
  Enter: '[role=link]:not([href]), button',
};

/** The key that has pressed a control, until another one is pressed. */
let pressing = '';

// In the capture phase: React Native's links stop the event on its way up.
document.addEventListener(
  'keydown',
  (event) => {
    const control = event.target as HTMLElement;
    const controls = pressedBy[event.key];
    // A held key would go on with whatever gets the focus next: answer a question, scroll a page, type into a field.
    const isHeld = event.repeat && event.key === pressing;
    if (!isHeld) pressing = '';
    if (!isHeld && !(controls && control.matches(controls))) return;
    // Otherwise the space bar scrolls the page.
    event.preventDefault();
    // React Native would show the button as pressed until the key is released on one, which may be much later.
    event.stopPropagation();
    if (event.repeat) return;
    pressing = event.key;
    control.click();
  },
  { capture: true },
);

const steps: Record<string, number> = { ArrowRight: 1, ArrowDown: 1, ArrowLeft: -1, ArrowUp: -1 };

/** The arrow keys lead from tab to tab, and move a choice as in the browser's own radio buttons. */
document.addEventListener('keydown', (event) => {
  const control = event.target as HTMLElement;
  const step = steps[event.key];
  const group = control.matches('[role=tab], [role=radio]') && control.closest('[role=tablist], [role=radiogroup]');
  if (!step || !group) return;
  const others = [...group.querySelectorAll<HTMLElement>('[role=tab], [role=radio]')];
  const next = others.at((others.indexOf(control) + step) % others.length);
  event.preventDefault();
  next?.focus();
  if (next?.matches('[role=radio]')) next.click();
});

/** Escape closes an open menu or list of options, but not the sheet around it. */
document.addEventListener(
  'keydown',
  (event) => {
    const control = event.target as HTMLElement;
    if (event.key !== 'Escape') return;
    const opener = [control, control.closest('[role=group], [role=menu]')?.previousElementSibling].find((element) =>
      element?.matches('[aria-expanded=true]'),
    ) as HTMLElement | undefined;
    if (!opener) return;
    event.preventDefault();
    event.stopPropagation();
    opener.focus();
    opener.click();
  },
  { capture: true },
);

const patienceMs = 1000;
let typed = '';
let lastKeyAt = 0;

/**
 * In an open list of options, typing leads to the one that begins so. The window hears it before the others: a space
 * within a name presses nothing.
 */
window.addEventListener(
  'keydown',
  (event) => {
    const control = event.target as HTMLElement;
    const list = control.matches('[aria-expanded=true]')
      ? control.nextElementSibling
      : control.matches('[aria-current]') && control.closest('[role=group]');
    if (!list || !list.matches('[role=group]') || event.key.length > 1 || event.ctrlKey || event.metaKey) return;
    if (event.timeStamp - lastKeyAt > patienceMs) typed = '';
    if (event.key === ' ' && !typed) return;
    const search = list.querySelector('input');
    // A long list isn't drawn to its end: there the key lands in the search line.
    if (search) return search.focus();
    typed += event.key.toLowerCase();
    lastKeyAt = event.timeStamp;
    event.preventDefault();
    event.stopPropagation();
    const options = [...list.querySelectorAll<HTMLElement>('[aria-current]')];
    options.find((option) => option.textContent.toLowerCase().startsWith(typed))?.focus();
  },
  { capture: true },
);

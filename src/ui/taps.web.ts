import { doubleTapMs } from './theme';

/** How far apart two taps on the same spot may be: a finger doesn't hit one point twice. */
const spotSize = 24;

let last = { timeStamp: -Infinity, clientX: 0, clientY: 0, page: '', dialog: null as Element | null };

/** Stops a second tap in the same spot: it would press what has just appeared there, the next page or a question. */
addEventListener(
  'click',
  (event) => {
    const { detail, pointerType, timeStamp, clientX, clientY } = event;
    // A press by a key has no position.
    if (detail === 0) return;
    const page = location.pathname;
    const dialog = (event.target as Element).closest('dialog');
    // For a mouse the browser counts the clicks itself, for a finger not everywhere.
    const isSecondTap =
      detail > 1 ||
      (pointerType !== 'mouse' &&
        timeStamp - last.timeStamp < doubleTapMs &&
        Math.hypot(clientX - last.clientX, clientY - last.clientY) < spotSize);
    if (isSecondTap && (page !== last.page || dialog !== last.dialog)) {
      event.preventDefault();
      event.stopImmediatePropagation();
    }
    last = { timeStamp, clientX, clientY, page, dialog };
  },
  { capture: true },
);

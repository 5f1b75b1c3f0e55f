import { doubleTapMs } from './theme';

/** A finger doesn't hit the same point twice. */
const spotSize = 24;

let last = { timeStamp: -Infinity, clientX: 0, clientY: 0, page: '', dialog: null as Element | null };

/** The next page or a question shows at once, where the second tap of a glove would press what has just appeared. */
addEventListener(
  'click',
  (event) => {
    const { detail, pointerType, timeStamp, clientX, clientY } = event;
    // A key presses too, and lies nowhere.
    if (detail === 0) return;
    const page = location.pathname;
    const dialog = (event.target as Element).closest('dialog');
    // Of a mouse the browser counts the clicks itself, of a finger not everywhere.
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

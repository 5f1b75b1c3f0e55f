import { doubleTapMs } from './theme';

/** A finger doesn't hit the same point twice. */
const spotSize = 24;

let last = { timeStamp: -Infinity, clientX: 0, clientY: 0, page: '' };

/** The next page shows at once, where the second tap of a glove would press what has appeared below it. */
addEventListener(
  'click',
  (event) => {
    // A key presses too, and lies nowhere.
    if (event.detail === 0) return;
    const { timeStamp, clientX, clientY } = event;
    const page = location.pathname;
    const isSecondTap =
      timeStamp - last.timeStamp < doubleTapMs && Math.hypot(clientX - last.clientX, clientY - last.clientY) < spotSize;
    if (isSecondTap && page !== last.page) {
      event.preventDefault();
      event.stopImmediatePropagation();
    }
    last = { timeStamp, clientX, clientY, page };
  },
  { capture: true },
);

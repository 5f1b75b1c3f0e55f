/** The browser's version adds what its taps need; on a phone each page sees to it by itself. */
export {};

/** What a browser's taps need; on a phone each page sees to it by itself. */
export {};

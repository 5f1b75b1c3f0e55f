/** The browser's version stops double taps; on a phone `Screen` does. */
export {};

/** The browser's version adds what its keyboard needs; a phone's system needs nothing. */
export {};

/** What a browser's keyboard needs; a phone's system sees to it by itself. */
export {};

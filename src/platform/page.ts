/** Tells a browser's screen reader and fonts which language the page is in. */
export function setPageLanguage(_language: string): void {}

/** Has the browser ask before the page closes, until the returned function is called. Phones have no such page. */
export function holdPage(): () => void {
  return () => undefined;
}

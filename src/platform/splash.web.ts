/** The page itself shows something until the app is there. */
export function holdSplash(): void {}

export function hideSplash(): void {
  document.getElementById('splash')?.remove();
  // Now there is time to load what comes later (scripts/web/routerContext.js).
  dispatchEvent(new Event('appshown'));
}

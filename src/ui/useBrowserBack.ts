/**
 * Holds the browser's own Back button while the page in front says so; `onBack` gets the way to carry out the
 * step that was held. A phone's Back goes through the router.
 */
export function useBrowserBack(_held: boolean, _onBack: (leave: () => void) => void): void {}

import { router, type Href } from 'expo-router';

/**
 * Opens a link that the phone hands over. Where the page in front is of the same kind, the router by itself would only
 * change its parameters: a form would go on with another record, and send it what was typed for the first.
 */
export function redirectSystemPath({ path, initial }: { path: string; initial: boolean }): string | null {
  if (initial) return path;
  // Takes off the scheme, and from a link of Expo Go the development server's address, which ends with "/--".
  router.push(path.replace(/^[^:/]+:\/\/([^/]*\/--)?\/*/, '/') as Href);
  return null;
}

import { router, type Href } from 'expo-router';

/**
 * A phone's system brings a link. By itself the router would show it by changing the parameters of the page in front,
 * where that is of the same kind: a form would go on with another record and send it what was typed for the first.
 */
export function redirectSystemPath({ path, initial }: { path: string; initial: boolean }): string | null {
  if (initial) return path;
  // After the app's own scheme comes the address, after that of Expo Go first the server's.
  router.push(path.replace(/^[^:/]+:\/\/([^/]*\/--)?\/*/, '/') as Href);
  return null;
}

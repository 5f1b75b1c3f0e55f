import { ApiError } from '@/frame/restClient';

/**
 * The text of a failure for the person: the server's words or the app's own. What the platform throws ("Failed to
 * fetch") is in its makers' English and helps nobody: the fallback replaces it.
 */
export function errorText(error: unknown, fallback: string): string {
  if (!(error instanceof Error)) return fallback;
  // An iPhone's own errors are plain ones, too, but have a code.
  const isOurs = Object.getPrototypeOf(error) === Error.prototype && !('code' in error);
  return ((isOurs || error instanceof ApiError) && error.message) || fallback;
}

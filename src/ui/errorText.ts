import { ApiError } from '@/frame/restClient';

/**
 * A failure as the person reads it: the server's words or the app's own. What the platform throws ("Failed to
 * fetch") is in its makers' English and helps nobody: it gives way to the fallback.
 */
export function errorText(error: unknown, fallback: string): string {
  const written =
    error instanceof ApiError || (error instanceof Error && Object.getPrototypeOf(error) === Error.prototype);
  return (written && error.message) || fallback;
}

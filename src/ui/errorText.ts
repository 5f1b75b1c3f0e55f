/** A failure as the person reads it: its own words, or the fallback for one that has none. */
export function errorText(error: unknown, fallback: string): string {
  return (error instanceof Error && error.message) || fallback;
}

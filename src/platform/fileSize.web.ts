/** A browser's picked file tells its size by itself. */
export const fileSize = (_uri: string): number | null => null;

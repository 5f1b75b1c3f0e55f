/** Not needed to draw the sign-in screen, so the browser loads it while people type. */
export const loadPasswordEncryption = () => import('./rsaEncryption');

/** The password as only the server can read it. */
export async function encryptPassword(password: string, publicKey: string): Promise<string> {
  const { encryptForKey } = await loadPasswordEncryption();
  return encryptForKey(password, publicKey);
}

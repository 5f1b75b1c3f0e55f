import { openBrowserAsync } from 'expo-web-browser';

/** Fails when the address can't be opened. */
export async function openInAppBrowser(url: string): Promise<void> {
  if (!/^https?:\/\//i.test(url)) throw new Error('This is no web address.');
  await openBrowserAsync(url);
}

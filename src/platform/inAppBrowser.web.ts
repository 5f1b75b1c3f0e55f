/** Fails when the address can't be opened. */
export async function openInAppBrowser(url: string): Promise<void> {
  if (!/^https?:\/\//i.test(url)) throw new Error('This is no web address.');
  const page = window.open(url, '_blank');
  if (!page) throw new Error('The browser has blocked the page.');
  page.opener = null;
}

/** Reads the characters of a captcha from its picture, as a person does. */
export async function readCaptcha(button) {
  const picture = decodeURIComponent(await button.locator('img').getAttribute('src'));
  return [...picture.matchAll(/<text[^>]*>([^<]*)</g)].map(([, character]) => character).join('');
}

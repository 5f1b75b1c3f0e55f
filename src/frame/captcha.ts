/** The SVG text in a captcha's data URL; a text that isn't one stays as it is. */
export function captchaDataUrlToXml(dataUrl: string | null | undefined): string {
  if (!dataUrl) return '';
  const payload = dataUrl.split(',')[1];
  if (!payload) return dataUrl;
  try {
    return atob(payload);
  } catch {
    // Not Base64: there is no picture to draw, and the person can ask for another one.
    return '';
  }
}

/** What is set when the app is built; there is no built-in server and no built-in web site. */
export const appEnv = {
  apiBaseUrl: (process.env.EXPO_PUBLIC_API_BASE_URL ?? '').trim(),
  /** The web site with the terms and the privacy policy. */
  webSiteOrigin: (process.env.EXPO_PUBLIC_WEB_SITE ?? '').trim().replace(/\/+$/, ''),
};

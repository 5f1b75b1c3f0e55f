import { appEnv } from '@/frame/environment';

export const legalUrls = {
  privacyPolicy: `${appEnv.webSiteOrigin}/privacy-policy`,
  userAgreement: `${appEnv.webSiteOrigin}/terms`,
};

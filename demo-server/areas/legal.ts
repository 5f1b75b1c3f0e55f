import { get } from '../router';

const page = (title: string) =>
  new Response(
    `<!doctype html><title>${title}</title><h1>${title}</h1><p>This company is made up, and so is this page.</p>`,
    {
      headers: { 'content-type': 'text/html; charset=utf-8' },
    },
  );

/** The pages of the service's web site that the sign-in screen links to. */
export const routes = [
  get('/terms', 'anybody', () => page('User Agreement')),
  get('/privacy-policy', 'anybody', () => page('Privacy Policy')),
];

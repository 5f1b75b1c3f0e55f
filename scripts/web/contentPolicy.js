const { createHash } = require('node:crypto');

const hashOf = (script) => `'sha256-${createHash('sha256').update(script).digest('base64')}'`;

/**
 * For the page's head: it runs no code but its own, and talks to nobody but the company's server. The pictures of
 * products and people may lie anywhere.
 */
function contentPolicy(page, apiAddress = '') {
  const scripts = [...page.matchAll(/<script>(.*?)<\/script>/gs)].map(([, script]) => hashOf(script));
  const api = URL.canParse(apiAddress) ? new URL(apiAddress).origin : '';
  const policy = {
    'default-src': ["'self'"],
    // Browsers without a reader of codes get one in WebAssembly.
    'script-src': ["'self'", "'wasm-unsafe-eval'", ...scripts],
    'style-src': ["'self'", "'unsafe-inline'"],
    'img-src': ["'self'", 'https:', 'data:', 'blob:', api.startsWith('http:') ? 'http:' : api],
    'connect-src': ["'self'", api, api.replace('http', 'ws')],
    'base-uri': ["'none'"],
    'form-action': ["'self'"],
    'object-src': ["'none'"],
  };
  const content = Object.entries(policy).map(([name, sources]) => [name, ...sources].join(' ').trim());
  return `<meta http-equiv="Content-Security-Policy" content="${content.join('; ')}">`;
}

module.exports = { contentPolicy };

import { readFile } from 'node:fs/promises';
import { createServer } from 'node:http';
import { extname, join, normalize } from 'node:path';
import { promisify } from 'node:util';
import { gzip } from 'node:zlib';

const types = {
  '.css': 'text/css',
  '.html': 'text/html; charset=utf-8',
  '.ico': 'image/x-icon',
  '.js': 'text/javascript; charset=utf-8',
  '.json': 'application/json',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
  '.wasm': 'application/wasm',
};

/** As the README asks of a company's server. */
const protection = {
  'content-security-policy': "frame-ancestors 'none'",
  'permissions-policy': 'camera=(self), geolocation=(self)',
  'referrer-policy': 'no-referrer',
  'x-content-type-options': 'nosniff',
};

/** Serves a web build as a production server does: gzipped, and every address of the app with its one page. */
export async function serveWeb(folder) {
  const replies = new Map();
  const load = async (path) => {
    const type = types[extname(path)];
    const bytes = await readFile(join(folder, type ? path : 'index.html'));
    return { type: type ?? types['.html'], body: await promisify(gzip)(bytes) };
  };
  const server = createServer(async (request, response) => {
    try {
      const path = normalize(decodeURIComponent(new URL(request.url, 'http://localhost').pathname));
      if (!replies.has(path)) replies.set(path, load(path));
      const { type, body } = await replies.get(path);
      response.writeHead(200, {
        ...protection,
        'content-type': type,
        'content-encoding': 'gzip',
        'content-length': body.length,
      });
      response.end(body);
    } catch {
      response.writeHead(404).end();
    }
  });
  await new Promise((resolve) => server.listen(0, '127.0.0.1', resolve));
  return {
    url: `http://localhost:${server.address().port}`,
    close: () => {
      server.closeAllConnections();
      server.close();
    },
  };
}

import { createServer, type IncomingMessage } from 'node:http';
import type { AddressInfo } from 'node:net';
import { buffer } from 'node:stream/consumers';

import { loadAreas } from './areas';
import { createCompanies } from './companies';
import { people, tenantCode } from './people';
import { thisServer } from './pictures';
import { createRouter, Refusal, refuse } from './router';
import { accessRefusals, mayCall } from './staff';
import { withValues, written, type Text } from './words';
import { perform } from './writes';

/** A reply to this request, in its language and with the address by which it found this server. */
function envelope({ headers }: IncomingMessage, code: number, message: Text, data: unknown = null) {
  const text = written({ code, message, data }, headers['accept-language'] ?? '');
  return new Response(text.replaceAll(thisServer, `http://${headers.host}`), {
    status: code >= 400 && code < 600 ? code : 200,
    headers: { 'content-type': 'application/json' },
  });
}

async function readBody(request: IncomingMessage): Promise<Record<string, unknown>> {
  const bytes = await buffer(request);
  const type = request.headers['content-type'] ?? '';
  if (type.startsWith('multipart/form-data')) {
    return Object.fromEntries(await new Response(bytes, { headers: { 'content-type': type } }).formData());
  }
  try {
    return { ...JSON.parse(bytes.toString('utf8') || '{}') };
  } catch {
    return refuse('The body is not JSON.', 400);
  }
}

/** Opens the demo company's server with fresh data. Port 0 takes any free one. */
export async function startDemoServer({ port = 0, host = '127.0.0.1' } = {}) {
  const areas = await loadAreas();
  const routeOf = createRouter(areas.flatMap(({ routes = [] }) => routes));
  const companies = createCompanies();
  companies.openCompany({
    code: tenantCode,
    name: 'Orbelia Fresh Foods Ltd.',
    platformName: 'Orbelia Fresh',
    logo: '/api/files/logo.svg',
    people,
    filled: true,
  });

  async function answer(request: IncomingMessage): Promise<Response> {
    const url = new URL(request.url ?? '/', 'http://demo.invalid');
    const { route, params } = routeOf(request.method ?? 'GET', url.pathname.replace(/^\/api(?=\/)/, ''));
    const token = request.headers.authorization?.replace(/^Bearer /, '') ?? '';
    const signedIn = companies.withToken(token);
    if (route.who !== 'anybody') {
      if (!signedIn) return refuse(accessRefusals.signedOut, 401);
      const who = signedIn.account.nickname;
      if (!mayCall(signedIn.account, route.who)) return refuse(withValues(accessRefusals.noRight, { who }), 403);
    }
    const body = await readBody(request);
    const { searchParams: query } = url;
    const call = { params, query, body, ...signedIn, companies, token, headers: request.headers };
    const run = () => route.handler(call as never);
    const sourceIp = request.socket.remoteAddress ?? '';
    const isWrite = route.method !== 'GET' && route.who !== 'anybody';
    const result = await (signedIn && isWrite ? perform({ ...signedIn, route, params, body, sourceIp }, run) : run());
    return result instanceof Response ? result : envelope(request, 200, 'OK', result);
  }

  const server = createServer(async (request, reply) => {
    // The app in a browser comes from another port.
    reply.setHeader('access-control-allow-origin', '*');
    if (request.method === 'OPTIONS') {
      reply.setHeader('access-control-allow-methods', 'GET, POST, PUT, DELETE');
      // Named one by one: "*" would not cover the bearer token.
      reply.setHeader('access-control-allow-headers', request.headers['access-control-request-headers'] ?? '');
      reply.writeHead(204).end();
      return;
    }
    const response = await answer(request).catch((error: unknown) => {
      if (error instanceof Refusal) return envelope(request, error.code, error.said);
      console.error(error);
      return envelope(request, 500, 'The demo server failed; its console says why.');
    });
    reply.writeHead(response.status, Object.fromEntries(response.headers));
    reply.end(Buffer.from(await response.arrayBuffer()));
  });

  await new Promise<void>((resolve, reject) => {
    server.once('error', reject);
    server.listen(port, host, resolve);
  });
  const ends = areas.map(({ start }) => start?.(server, companies));
  return {
    url: `http://127.0.0.1:${(server.address() as AddressInfo).port}`,
    close: () =>
      new Promise<void>((resolve) => {
        for (const end of ends) end?.();
        server.close(() => resolve());
        server.closeAllConnections();
      }),
  };
}

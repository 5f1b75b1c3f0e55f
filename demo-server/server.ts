import { createServer, type IncomingMessage } from 'node:http';
import type { AddressInfo } from 'node:net';
import { buffer } from 'node:stream/consumers';

import { accountRoutes } from './areas/account';
import { alarmRoutes } from './areas/alarms';
import { dashboardRoutes } from './areas/dashboard';
import { fileRoutes } from './areas/files';
import { financeRoutes } from './areas/finance';
import { legalRoutes } from './areas/legal';
import { attentionRoutes } from './areas/orders/attention';
import { orderFormRoutes } from './areas/orders/form';
import { orderRoutes } from './areas/orders/orders';
import { returnRoutes } from './areas/orders/returns';
import { reviewRoutes } from './areas/orders/reviews';
import { purchaseRoutes } from './areas/purchase';
import { createPasswords, signInRoutes } from './areas/signIn';
import { warehouseRoutes } from './areas/warehouse';
import { openCompany } from './company';
import { createRouter, Refusal, refuse, type Call } from './router';
import { createStaff, mayCall } from './staff';

const envelope = (code: number, message: string, data: unknown = null) =>
  Response.json({ code, message, data }, { status: code >= 400 && code < 600 ? code : 200 });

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
  const staff = createStaff();
  const passwords = await createPasswords();
  const company = openCompany();
  const routeOf = createRouter([
    ...signInRoutes(staff, passwords),
    ...accountRoutes(staff, passwords),
    ...fileRoutes(),
    ...legalRoutes(),
    ...alarmRoutes(company),
    ...dashboardRoutes(company),
    ...orderRoutes(company),
    ...orderFormRoutes(company),
    ...attentionRoutes(company),
    ...returnRoutes(company),
    ...reviewRoutes(company),
    ...purchaseRoutes(company),
    ...warehouseRoutes(company),
    ...financeRoutes(company),
  ]);

  async function answer(request: IncomingMessage): Promise<Response> {
    const url = new URL(request.url ?? '/', 'http://demo.invalid');
    const { route, params } = routeOf(request.method ?? 'GET', url.pathname.replace(/^\/api(?=\/)/, ''));
    const token = request.headers.authorization?.replace(/^Bearer /, '') ?? '';
    const account = staff.withToken(token);
    if (route.who !== 'anybody') {
      if (!account) return refuse('Please sign in again.', 401);
      if (!mayCall(account, route.who)) return refuse(`${account.nickname} may not do this.`, 403);
    }
    const call: Call = {
      params,
      query: url.searchParams,
      body: await readBody(request),
      account,
      token,
      locale: request.headers['accept-language'] ?? '',
    };
    const result = await route.handler(call as never);
    return result instanceof Response ? result : envelope(200, 'OK', result);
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
      if (error instanceof Refusal) return envelope(error.code, error.message);
      console.error(error);
      return envelope(500, 'The demo server failed; its console says why.');
    });
    reply.writeHead(response.status, Object.fromEntries(response.headers));
    reply.end(Buffer.from(await response.arrayBuffer()));
  });

  await new Promise<void>((resolve, reject) => {
    server.once('error', reject);
    server.listen(port, host, resolve);
  });
  return {
    url: `http://127.0.0.1:${(server.address() as AddressInfo).port}`,
    close: () =>
      new Promise<void>((resolve) => {
        server.close(() => resolve());
        server.closeAllConnections();
      }),
  };
}

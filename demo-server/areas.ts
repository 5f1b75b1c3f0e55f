import { readdir } from 'node:fs/promises';
import type { Server } from 'node:http';

import type { Companies } from './companies';
import type { Route } from './router';

/** What a file in the folder "areas" may export. A new one needs no entry anywhere. */
type Area = {
  routes?: Route[];
  /** Called once the server listens, to start what isn't a route, such as sockets and timers. Gives what stops them. */
  start?: (server: Server, companies: Companies) => () => unknown;
};

export async function loadAreas(): Promise<Area[]> {
  const folder = new URL('./areas/', import.meta.url);
  const files = (await readdir(folder, { recursive: true })).filter((file) => file.endsWith('.ts')).sort();
  return Promise.all(files.map((file) => import(new URL(file, folder).href)));
}

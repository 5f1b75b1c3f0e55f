import { readdir } from 'node:fs/promises';

import type { Route } from './router';

/** The routes of all files in the folder "areas": a new file there needs no entry anywhere. */
export async function loadRoutes(): Promise<Route[]> {
  const folder = new URL('./areas/', import.meta.url);
  const files = (await readdir(folder, { recursive: true })).filter((file) => file.endsWith('.ts')).sort();
  const areas: { routes?: Route[] }[] = await Promise.all(files.map((file) => import(new URL(file, folder).href)));
  return areas.flatMap(({ routes = [] }) => routes);
}

import { readFileSync } from 'node:fs';
import type { IncomingHttpHeaders } from 'node:http';
import { createRequire } from 'node:module';

import { initWasm, Resvg } from '@resvg/resvg-wasm';

import type { Good } from './data/goods';

/** Stands for this server in the addresses of its pictures. Each reply has the called address instead. */
export const thisServer = 'http://this-server.invalid';

/** The address of one of several pictures of a good: the first shows it alone. */
export const pictureOf = (good: Good, view = 0): string => `${thisServer}/api/pictures/goods/${good}/${view}`;

export const codePicture = (text: string): string => `${thisServer}/api/pictures/codes/${encodeURIComponent(text)}`;

let renderer: Promise<void> | undefined;

/** Phones draw no SVG in an image: whoever doesn't ask for it gets a PNG. */
export async function answerPicture(svg: string, { accept }: IncomingHttpHeaders): Promise<Response> {
  const headers = { 'cache-control': 'max-age=3600', vary: 'accept' };
  if (accept?.includes('image/svg+xml')) {
    return new Response(svg, { headers: { ...headers, 'content-type': 'image/svg+xml' } });
  }
  const { resolve } = createRequire(import.meta.url);
  await (renderer ??= initWasm(readFileSync(resolve('@resvg/resvg-wasm/index_bg.wasm'))));
  const png = new Resvg(svg, { fitTo: { mode: 'zoom', value: 6 } }).render().asPng();
  return new Response(png.slice(), { headers: { ...headers, 'content-type': 'image/png' } });
}

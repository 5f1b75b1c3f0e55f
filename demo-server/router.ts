import type { IncomingHttpHeaders } from 'node:http';

import type { Companies } from './companies';
import type { Company } from './company';
import type { Account } from './staff';
import { inLanguage, type Text } from './words';

/** Who may make a call: anybody, whoever is signed in, or who holds this permission code. */
export type Access = 'anybody' | 'staff' | `erp:${string}`;

type ParamNames<Path extends string> = Path extends `${string}:${infer Rest}`
  ? Rest extends `${infer Name}/${infer Tail}`
    ? Name | ParamNames<Tail>
    : Rest
  : never;

export type Call<Path extends string = string, Who extends Access = Access> = {
  params: Record<ParamNames<Path>, string>;
  query: URLSearchParams;
  /** The fields of a JSON record or of a multipart form. */
  body: Record<string, unknown>;
  account: Who extends 'anybody' ? undefined : Account;
  /** The company that the account belongs to. */
  company: Who extends 'anybody' ? undefined : Company;
  companies: Companies;
  token: string;
  headers: IncomingHttpHeaders;
};

export type Route = {
  method: string;
  path: string;
  pattern: RegExp;
  params: number;
  who: Access;
  // The router fills the call in as the path and the access of the route promise.
  handler: (call: never) => unknown;
};

const route =
  (method: string) =>
  <Path extends `/${string}`, Who extends Access>(
    path: Path,
    who: Who,
    handler: (call: Call<Path, Who>) => unknown,
  ): Route => ({
    method,
    path,
    pattern: new RegExp(`^${path.replace(/:(\w+)/g, '(?<$1>[^/]+)')}$`),
    params: path.split(':').length - 1,
    who,
    handler,
  });

export const get = route('GET');
export const post = route('POST');
export const put = route('PUT');
export const del = route('DELETE');

/** A "no" of the server, with the message that the app shows. */
export class Refusal extends Error {
  constructor(
    readonly said: Text,
    readonly code: number,
  ) {
    super(inLanguage(said, 'en-US'));
  }
}

/** Business refusals travel with HTTP 200 and their own code; codes up to 599 are HTTP's too. */
export function refuse(message: Text, code = 1400): never {
  throw new Refusal(message, code);
}

/** Finds the route of a call; "/order/list" is never taken for an "/order/:id". */
export function createRouter(routes: Route[]) {
  const ordered = [...routes].sort((a, b) => a.params - b.params);
  const calls = routes.map(({ method, pattern }) => `${method} ${pattern.source.replace(/\?<\w+>/g, '')}`);
  const twice = calls.find((call, index) => calls.indexOf(call) < index);
  if (twice) throw new Error(`Two routes answer ${twice}.`);
  return (method: string, path: string) => {
    for (const candidate of ordered) {
      const match = candidate.method === method && candidate.pattern.exec(path);
      if (match) {
        const params = Object.entries(match.groups ?? {}).map(([name, value]) => [name, decodeURIComponent(value)]);
        return { route: candidate, params: Object.fromEntries(params) as Record<string, string> };
      }
    }
    return refuse(`The demo server has no ${method} ${path}.`, 404);
  };
}

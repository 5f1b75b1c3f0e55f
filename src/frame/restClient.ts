import { translateApp } from '@/i18n/i18n';
import type { AppLocale } from '@/i18n/locales';
import { appEnv } from './environment';
import { replyText } from './replyText';
import { display } from './values';

/** What the client keeps between calls. */
export type ApiRuntimeSession = {
  apiBaseUrl: string | null;
  locale: AppLocale | '';
  token: string | null;
  /** Runs when the server no longer accepts a session, with the token that the refused call carried. */
  onUnauthorized: ((token: string | null) => void) | null;
  /** Runs when a call found no server. */
  onNetworkFailure: (() => void) | null;
};

const runtime: ApiRuntimeSession = {
  apiBaseUrl: appEnv.apiBaseUrl,
  locale: 'zh-CN',
  token: null,
  onUnauthorized: null,
  onNetworkFailure: null,
};

export function setApiRuntimeSession(partial: Partial<ApiRuntimeSession>): void {
  Object.assign(runtime, partial);
}

/** A failed server call; its message is written for the person who reads it. */
export class ApiError extends Error {
  override readonly name = 'ApiError';
  readonly code?: number;
  readonly status?: number;
  readonly payload: unknown;

  constructor(message: string, details: { code?: number; status?: number; payload?: unknown } = {}) {
    super(message);
    this.code = details.code;
    this.status = details.status;
    this.payload = details.payload;
  }
}

/** The failures without an answer of the service's own, with their method and whether their calls may simply be sent again. */
const lost = new WeakMap<object, { method: string; repeatable: boolean }>();

/** Whether the connection or a gateway stood in the way; the service itself has refused nothing. */
export const isLost = (failure: unknown): boolean => lost.has(failure as object);

/** Whether the server may have carried a write out although it failed: no answer of its own came back. */
export const isUnanswered = (failure: unknown): boolean => lost.get(failure as object)?.repeatable === false;

/** Whether such a write, carried out once more, would do the same twice. What PUT and DELETE set stays as it is then. */
export const mayDouble = (failure: unknown): boolean => lost.get(failure as object)?.method === 'POST';

export function normalizeApiBaseUrl(url?: string | null): string {
  const base = (url?.trim() || appEnv.apiBaseUrl).trim().replace(/\/+$/, '');
  if (!base) throw new Error('API base URL is not configured. Set EXPO_PUBLIC_API_BASE_URL.');
  return base.endsWith('/api') ? base : `${base}/api`;
}

export type RequestParams = Record<string, unknown>;

export type RequestOptions = {
  method?: 'GET' | 'POST' | 'PUT' | 'DELETE';
  params?: RequestParams;
  body?: object | null;
  /** `null` sends none even while signed in. */
  token?: string | null;
  baseUrl?: string | null;
  headers?: Record<string, string>;
  signal?: AbortSignal;
  /** May simply be sent again, as reads and uploads may: no answer leaves no doubt behind. */
  repeatable?: boolean;
};

const successCode = 200;
const sessionEndingCodes = [1028, 1101, 1105];
const timeLimitMs = 60_000;
/** A large photo takes minutes on a weak line. */
const uploadLimitMs = 5 * 60_000;

export async function apiRequest<T = unknown>(path: string, options: RequestOptions = {}): Promise<T> {
  const body = encodeBody(options.body);
  const method = options.method ?? (body ? 'POST' : 'GET');
  const token = options.token === undefined ? runtime.token : options.token;
  const url = requestUrl(path, options);
  const isUpload = body instanceof FormData;
  const repeatable = options.repeatable ?? (method === 'GET' || isUpload);
  const leftOpen = <Failure extends object>(failure: Failure) => {
    lost.set(failure, { method, repeatable });
    return failure;
  };

  const init = { method, headers: requestHeaders(options, body, token), body };
  const limit = isUpload ? uploadLimitMs : timeLimitMs;
  const { ok, status, reply } = await exchange(url, init, options.signal, limit).catch((failure: object) => {
    throw leftOpen(failure);
  });

  if (!ok) {
    if (status === 401) runtime.onUnauthorized?.(token);
    const message = isRecord(reply) ? reply.message : undefined;
    const text = display(message, translateApp('query.requestFailed', { status }));
    const failure = new ApiError(text, { status, payload: reply });
    // From 502 on it is a gateway that speaks, and it doesn't know what the server has done. Below, a reply that isn't the
    // service's own comes from a step that broke, perhaps after the booking.
    const isRefusal = status < 500 || (status < 502 && isEnvelope(reply));
    throw isRefusal ? failure : leftOpen(failure);
  }
  if (isNoAnswer(reply)) {
    throw leftOpen(new ApiError(translateApp('common.operationFailed'), { status, payload: reply }));
  }
  if (!isEnvelope(reply)) return reply as T;

  const code = Number(reply.code);
  if (code === successCode) return (reply.data ?? null) as T;
  if (sessionEndingCodes.includes(code)) runtime.onUnauthorized?.(token);
  throw new ApiError(display(reply.message, translateApp('query.businessFailed')), { code, status, payload: reply });
}

type Exchange = { ok: boolean; status: number; reply: unknown };

/** One request with its whole reply, within its time. Without a reply the platform's own error goes on to the caller. */
async function exchange(url: string, init: RequestInit, cancel: AbortSignal | undefined, limitMs: number) {
  const controller = new AbortController();
  const abort = () => controller.abort();
  if (cancel?.aborted) abort();
  cancel?.addEventListener('abort', abort);
  let timedOut = false;
  const timer = setTimeout(() => {
    timedOut = true;
    abort();
  }, limitMs);

  try {
    // What the browser kept would lie readable on the device after the person has signed out.
    const response = await fetch(url, { ...init, signal: controller.signal, cache: 'no-store' });
    const reply = parseReply(await replyText(response, controller.signal));
    return { ok: response.ok, status: response.status, reply } satisfies Exchange;
  } catch (error) {
    // Phones have no name of their own for the error of a cancelled request.
    if (cancel?.aborted && !timedOut) throw error;
    runtime.onNetworkFailure?.();
    throw timedOut ? new Error(translateApp('common.operationFailed')) : error;
  } finally {
    clearTimeout(timer);
    cancel?.removeEventListener('abort', abort);
  }
}

function requestUrl(path: string, { baseUrl, params }: RequestOptions): string {
  const base = normalizeApiBaseUrl(baseUrl ?? runtime.apiBaseUrl);
  const url = new URL(path.startsWith('http') ? path : base + (path.startsWith('/') ? path : `/${path}`));
  for (const [name, value] of Object.entries(params ?? {})) {
    if (value === undefined || value === null || value === '') continue;
    if (Array.isArray(value)) for (const item of value) url.searchParams.append(`${name}[]`, String(item));
    else url.searchParams.set(name, String(value));
  }
  return url.toString();
}

function requestHeaders(options: RequestOptions, body: BodyInit | undefined, token: string | null): Headers {
  const headers = new Headers({ Accept: 'application/json', 'Accept-Language': runtime.locale || 'zh-CN' });
  // The platform writes the type of a form by itself, with its boundary.
  if (!(body instanceof FormData)) headers.set('Content-Type', 'application/json');
  for (const [name, value] of Object.entries(options.headers ?? {})) headers.set(name, value);
  if (token) headers.set('Authorization', `Bearer ${token}`);
  return headers;
}

function encodeBody(body: RequestOptions['body']): string | FormData | undefined {
  if (!body) return undefined;
  return body instanceof FormData ? body : JSON.stringify(body);
}

function parseReply(text: string): unknown {
  if (text === '') return null;
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}

/** A web page, such as a gateway's "back soon", or a reply that was cut off. The server's own plain texts are words. */
function isNoAnswer(reply: unknown): boolean {
  return typeof reply === 'string' && /^\s*[<{[]/.test(reply);
}

/** What the service itself answers with. */
function isEnvelope(reply: unknown): reply is Record<string, unknown> {
  return isRecord(reply) && 'code' in reply;
}

function isRecord(value: unknown): value is Record<string, unknown> {
  return typeof value === 'object' && value !== null && !Array.isArray(value);
}

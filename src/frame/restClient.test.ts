import { refusal, requests, respond } from '@/testing/server';
import { apiRequest, isUnanswered, normalizeApiBaseUrl, setApiRuntimeSession, type RequestOptions } from './restClient';

const onUnauthorized = jest.fn();
const onNetworkFailure = jest.fn();

beforeEach(() => {
  jest.clearAllMocks();
  setApiRuntimeSession({
    apiBaseUrl: 'https://server.invalid/api',
    locale: 'de-DE',
    token: 'token-1',
    onUnauthorized,
    onNetworkFailure,
  });
  respond('/orders', null);
});

it.each([
  ['https://a.invalid', 'https://a.invalid/api'],
  [' https://a.invalid/erp// ', 'https://a.invalid/erp/api'],
  ['https://a.invalid/api//', 'https://a.invalid/api'],
  ['https://a.invalid/API', 'https://a.invalid/API/api'],
  ['  ', 'https://server.invalid/api'],
  [null, 'https://server.invalid/api'],
])('takes %j for the server at %s', (url, base) => {
  expect(normalizeApiBaseUrl(url)).toBe(base);
});

describe('a request', () => {
  const form = new FormData();

  it.each<[string, RequestOptions, { method: string; query?: string; body?: unknown }]>([
    [
      'leaves out empty parameters, but neither 0 nor false',
      { params: { page: 0, keyword: '', status: null, area: undefined, ids: [3, 4], none: [], flag: false } },
      { method: 'GET', query: 'page=0&ids%5B%5D=3&ids%5B%5D=4&flag=false' },
    ],
    ['is a POST when it has a body, also an empty one', { body: {} }, { method: 'POST', body: {} }],
    ['keeps its method', { method: 'PUT', body: { name: 'Ä' } }, { method: 'PUT', body: { name: 'Ä' } }],
    ['may write without a body', { method: 'POST' }, { method: 'POST', body: undefined }],
    ['hands a form on as it is', { body: form }, { method: 'POST', body: form }],
  ])('%s', async (_, options, expected) => {
    await apiRequest('orders', options);
    expect(requests()).toEqual([expect.objectContaining({ path: '/orders', query: '', ...expected })]);
  });

  it('replaces a parameter that its path carries already', async () => {
    await apiRequest('/orders?page=1&sort=date', { params: { page: 2 } });
    expect(requests('/orders')[0]?.query).toBe('page=2&sort=date');
  });

  it.each<[string, RequestOptions, Record<string, string | null>]>([
    [
      'tells who asks, and in which language',
      {},
      { authorization: 'Bearer token-1', 'accept-language': 'de-DE', 'content-type': 'application/json' },
    ],
    ['goes without a token when told so', { token: null }, { authorization: null }],
    ['goes without an empty token', { token: '' }, { authorization: null }],
    ['takes another token', { token: 'token-2' }, { authorization: 'Bearer token-2' }],
    ['leaves the type of a form to the platform', { body: form }, { 'content-type': null }],
    [
      'takes further headers, which win',
      { headers: { Accept: 'image/png', 'X-Registration-Token': 'r' } },
      { accept: 'image/png', 'x-registration-token': 'r' },
    ],
  ])('%s', async (_, options, headers) => {
    await apiRequest('/orders', options);
    const sent = requests('/orders')[0]?.headers;
    expect(Object.fromEntries(Object.keys(headers).map((name) => [name, sent?.get(name) ?? null]))).toEqual(headers);
  });
});

describe('a reply', () => {
  const text = (body: string, status = 200) => new Response(body, { status });

  it.each([
    ['an envelope', text('{"code":200,"data":[1]}'), [1]],
    ['an envelope whose code is a text', text('{"code":"200","data":0}'), 0],
    ['an envelope without data', text('{"code":200}'), null],
    ['an empty body', text(''), null],
    ['a plain text', text('done'), 'done'],
    ['a record without a code', text('{"total":3}'), { total: 3 }],
    ['a list', text('[{"code":5}]'), [{ code: 5 }]],
  ])('gives what %s holds', async (_, reply, result) => {
    respond('/orders', reply);
    await expect(apiRequest('/orders')).resolves.toEqual(result);
    expect(onUnauthorized).not.toHaveBeenCalled();
  });

  it.each([
    ['the server’s reason', refusal(500, 'Out of stock'), { message: 'Out of stock', code: 500, status: 200 }, false],
    ['a reason of its own for none', refusal(500), { message: 'Business request failed', code: 500 }, false],
    [
      'the same for a record in its place',
      text('{"code":500,"message":{"en":"No"}}'),
      { message: 'Business request failed', code: 500 },
      false,
    ],
    ['the end of the session', refusal(1101, 'Expired'), { message: 'Expired', code: 1101, status: 200 }, true],
    ['HTTP 401', refusal(401, 'Who are you?', 401), { message: 'Who are you?', code: undefined, status: 401 }, true],
    ['an HTTP failure that has no words', text('{"message":[{}]}', 404), { message: 'Request failed (404)' }, false],
    [
      'a page of a gateway',
      text('<html>', 502),
      { message: 'Request failed (502)', code: undefined, status: 502, payload: '<html>' },
      false,
    ],
  ])('fails with %s', async (_, reply, error, endsSession) => {
    respond('/orders', reply);
    await expect(apiRequest('/orders', { token: 'token-0' })).rejects.toMatchObject({ name: 'ApiError', ...error });
    // The owner of the session has to know whose call it was.
    expect(onUnauthorized.mock.calls).toEqual(endsSession ? [['token-0']] : []);
    expect(onNetworkFailure).not.toHaveBeenCalled();
  });
});

it.each<[string, unknown, Parameters<typeof apiRequest>[1], boolean]>([
  ['a write whose connection dropped', () => Promise.reject(new TypeError('Failed to fetch')), { body: {} }, true],
  ['a write that a gateway answered', refusal(504, 'Too late', 504), { body: {} }, true],
  ['a write that gave a web page', new Response('\n<html>'), { method: 'POST' }, true],
  ['a refused write', refusal(1400, 'No'), { body: {} }, false],
  ['a write that the server says it has broken off', refusal(500, 'No', 500), { body: {} }, false],
  ['a write that broke the server', new Response('{"message":"No"}', { status: 500 }), { body: {} }, true],
  ['a write that the server doesn’t know', new Response('{"message":"No"}', { status: 404 }), { body: {} }, false],
  ['a write that may be repeated', new Response('', { status: 500 }), { body: {}, repeatable: true }, false],
  ['a read', new Response('<html>'), {}, false],
  ['an upload', new Response('<html>'), { body: new FormData() }, false],
])('knows whether %s may have been carried out', async (_, reply, options, open) => {
  respond('/orders', reply);
  const failure: unknown = await apiRequest('/orders', options).catch((error: unknown) => error);
  expect(failure).toBeInstanceOf(Error);
  expect(isUnanswered(failure)).toBe(open);
});

describe('without a reply', () => {
  const never = () => new Promise(() => undefined);
  beforeEach(() => jest.useFakeTimers());
  afterEach(() => jest.useRealTimers());

  it('reports a lost connection and passes its error on', async () => {
    const error = new TypeError('Network request failed');
    respond('/orders', () => Promise.reject(error));
    await expect(apiRequest('/orders')).rejects.toBe(error);
    expect(onNetworkFailure).toHaveBeenCalledTimes(1);
  });

  it('takes a call that its caller has cancelled for no lost connection', async () => {
    const cancel = new AbortController();
    respond('/orders', never);
    const call = expect(apiRequest('/orders', { signal: cancel.signal })).rejects.toThrow('aborted');
    cancel.abort();
    await call;
    await expect(apiRequest('/orders', { signal: cancel.signal })).rejects.toThrow('aborted');
    expect(onNetworkFailure).not.toHaveBeenCalled();
  });

  it.each<[string, RequestOptions, number, boolean]>([
    ['a read', {}, 60_000, false],
    ['a write', { body: {} }, 60_000, true],
    ['a write that may be repeated', { body: {}, repeatable: true }, 60_000, false],
    ['an upload', { body: new FormData() }, 300_000, false],
  ])('%s ends in time', async (_, options, limit, unanswered) => {
    respond('/orders', never);
    const settled = jest.fn();
    apiRequest('/orders', options).catch(settled);
    await jest.advanceTimersByTimeAsync(limit - 1000);
    expect(settled).not.toHaveBeenCalled();
    await jest.advanceTimersByTimeAsync(1000);
    expect(settled).toHaveBeenCalledTimes(1);
    expect(isUnanswered(settled.mock.lastCall?.[0])).toBe(unanswered);
    expect(onNetworkFailure).toHaveBeenCalledTimes(1);
  });

  it('a reply that breaks off ends it too, though an iPhone goes on reading', async () => {
    respond('/orders', new Response(new ReadableStream()));
    const settled = jest.fn();
    apiRequest('/orders', { body: {} }).catch(settled);
    await jest.advanceTimersByTimeAsync(61_000);
    expect(settled).toHaveBeenCalledTimes(1);
    expect(isUnanswered(settled.mock.lastCall?.[0])).toBe(true);
  });
});

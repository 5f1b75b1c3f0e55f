/**
 * The company's server, as the tests need it: each says what it answers and looks at what was asked.
 * It replaces the network only; everything above `fetch` is the app's own code.
 */
export type SentRequest = {
  method: string;
  /** Below the server's API address. */
  path: string;
  query: string;
  headers: Headers;
  body: unknown;
};

type Reply = (request: SentRequest) => unknown;

const replies = new Map<string, Reply>();
let sent: SentRequest[] = [];

/**
 * Sets what a call gives from now on: its data, a whole `Response`, or a function that gives either, also
 * later, or throws as a broken connection does. A method may stand before the path ("PUT /account/profile").
 */
export function respond(call: string, reply: unknown): void {
  replies.set(call, typeof reply === 'function' ? (reply as Reply) : () => reply);
}

/** Whether the test has said what a call gives. */
export const isAnswered = (call: string) => replies.has(call);

/** A refusal in the server's own words. */
export function refusal(code: number, message?: string, status = 200): () => Response {
  return () => new Response(JSON.stringify({ code, message }), { status });
}

/** What the app asks on its own account, whatever a person does. */
const background = ['/message-devices/register', '/messages/sync'];

/** The requests so far, in their order; of one path, if it is named. */
export function requests(path?: string): SentRequest[] {
  return sent.filter((request) => (path === undefined ? !background.includes(request.path) : request.path === path));
}

async function answer(url: string, { method = 'GET', headers, body, signal }: RequestInit = {}): Promise<Response> {
  const { pathname, search } = new URL(url);
  const request: SentRequest = {
    method,
    path: pathname.replace(/^\/api/, ''),
    query: search.slice(1),
    headers: new Headers(headers),
    body: typeof body === 'string' ? JSON.parse(body) : body,
  };
  sent.push(request);
  const reply = replies.get(`${method} ${request.path}`) ?? replies.get(request.path);
  const cancelled = new Promise<never>((_, reject) => {
    // The phones' own words: they have no "AbortError".
    const cancel = () => reject(new Error('fetch failed: The operation was aborted.'));
    if (signal?.aborted) cancel();
    signal?.addEventListener('abort', cancel);
  });
  const data = await Promise.race([cancelled, reply ? reply(request) : refusal(404, `No reply to ${request.path}`)()]);
  return data instanceof Response ? data.clone() : new Response(JSON.stringify({ code: 200, data }));
}

beforeEach(() => {
  replies.clear();
  sent = [];
  jest.spyOn(globalThis, 'fetch').mockImplementation((url, init) => answer(String(url), init));
});

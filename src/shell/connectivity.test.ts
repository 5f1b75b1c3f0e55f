import { onlineManager, QueryObserver, type QueryClient } from '@tanstack/react-query';
import { apiRequest, setApiRuntimeSession } from '@/frame/restClient';
import { refusal, requests, respond } from '@/testing/server';
import { createConnectivityWatch, probeUserApiReachability, type ConnectivityWatch } from './connectivity';
import { createQueryClient, resumeCache } from './queryCache';

const probe = '/auth/captcha/public-key';
const lost = () => Promise.reject(new TypeError('Network request failed'));
const never = () => new Promise(() => undefined);
const pass = (seconds: number) => jest.advanceTimersByTimeAsync(seconds * 1000);

let client: QueryClient;
let watch: ConnectivityWatch;
/** What the banner has shown, each with the second since the start. */
let shown: string[];

beforeEach(() => {
  jest.useFakeTimers();
  const start = Date.now();
  client = createQueryClient();
  client.mount();
  watch = createConnectivityWatch({
    probe: () => probeUserApiReachability('https://server.invalid'),
    setCacheOnline: (online) => onlineManager.setOnline(online),
    onRecovered: () => resumeCache(client),
  });
  shown = [];
  watch.status.subscribe((status) => shown.push(`${status} ${Math.round((Date.now() - start) / 1000)}`));
  setApiRuntimeSession({ apiBaseUrl: 'https://server.invalid', onNetworkFailure: watch.reportLostCall });
  respond(probe, {});
});

afterEach(() => {
  watch.stop();
  client.clear();
  client.unmount();
  onlineManager.setOnline(true);
  jest.useRealTimers();
});

/** A screen that shows what a path gives. */
function read(path: string) {
  const observer = new QueryObserver(client, { queryKey: [path], queryFn: () => apiRequest(path) });
  return observer.subscribe(() => undefined);
}

const write = (path: string) =>
  void client
    .getMutationCache()
    .build(client, { mutationFn: () => apiRequest(path, { body: {} }) })
    .execute(undefined)
    .catch(() => undefined);

it.each([
  ['well', 'a key', {}, true],
  ['well', 'a page that is no JSON', new Response('<html>'), true],
  ['out of reach', 'HTTP 503', refusal(200, '', 503), false],
  ['out of reach', 'a failure in its envelope', refusal(500), false],
  ['out of reach', 'nothing', lost, false],
  ['out of reach', 'nothing for 5 seconds', never, false],
])('finds the server %s when it gives %s', async (_, __, reply, reachable) => {
  respond(probe, reply);
  const found = probeUserApiReachability('https://server.invalid');
  await pass(5);
  await expect(found).resolves.toBe(reachable);
});

it('asks a lost server again after 5, 10, 15 and 15 seconds, and afresh after the next loss', async () => {
  respond(probe, lost);
  watch.reportOffline();
  await pass(46);
  respond(probe, {});
  await pass(15);
  respond(probe, lost);
  watch.reportOffline();
  await pass(6);
  const failed = (second: number) => [`checking ${second}`, `offline ${second}`];
  expect(shown).toEqual([
    'offline 0',
    ...[5, 15, 30, 45].flatMap(failed),
    'checking 60',
    'online 60',
    'offline 61',
    ...failed(66),
  ]);
});

it('asks again after 5 seconds also where the start has looked for the server twice', async () => {
  respond(probe, lost);
  watch.reportChange();
  await pass(0);
  watch.reportChange();
  await pass(6);
  expect(shown).toEqual(['offline 0', 'checking 0', 'offline 0', 'checking 5', 'offline 5']);
});

it('starts a new check when the person asks for one, and drops the answer of the old one', async () => {
  let answerLate = () => {};
  respond(probe, () => new Promise((_, reject) => (answerLate = () => reject(new Error('Lost')))));
  watch.reportOffline();
  watch.reportChange();
  await pass(1);
  expect(requests(probe)).toHaveLength(1);

  respond(probe, {});
  watch.retry();
  await pass(1);
  answerLate();
  await pass(60);
  expect(shown).toEqual(['offline 0', 'checking 1', 'online 1']);
  expect(requests(probe)).toHaveLength(2);
});

it('leaves the screens alone when a look at the server finds it well', async () => {
  respond('/orders', []);
  read('/orders');
  await pass(1);
  watch.reportChange();
  await pass(60);
  expect(shown).toEqual([]);
  expect(requests('/orders')).toHaveLength(1);
});

it('sends waiting writes and fetches what is on screen once when the server is back', async () => {
  for (const path of ['/orders', '/alarms', '/left']) respond(path, []);
  respond('/upload', () => new Promise((resolve) => setTimeout(resolve, 30_000, null)));
  read('/orders');
  read('/left')();
  await pass(1);

  respond(probe, lost);
  watch.reportOffline();
  read('/alarms');
  void client.refetchQueries({ queryKey: ['/orders'] });
  write('/upload');
  await pass(4);
  const count = () => ['/orders', '/alarms', '/left', '/upload'].map((path) => requests(path).length);
  expect(count()).toEqual([1, 0, 1, 0]);

  respond(probe, {});
  // The upload takes its time; no page waits for it, and none is fetched again after it.
  for (const seconds of [10, 60]) {
    await pass(seconds);
    expect(count()).toEqual([2, 1, 1, 1]);
  }
});

it.each([
  ['is cut off at once', lost, 0],
  ['never answers', never, 60],
])('a report that %s stops the other screens once, not for ever', async (_, reply, second) => {
  respond('/orders', []);
  respond('/report', reply);
  read('/orders');
  read('/report');
  await pass(300);
  watch.reportLostCall();
  await pass(1200);
  expect(shown).toEqual([`offline ${second}`, `online ${second}`, 'offline 300', 'online 300']);
  expect(requests('/orders')).toHaveLength(3);
});

import { useQuery } from '@tanstack/react-query';
import { act, screen } from '@testing-library/react-native';
import { router, useLocalSearchParams } from 'expo-router';
import { apiRequest } from '@/frame/restClient';
import '@/testing/android';
import { alerts, answer } from '@/testing/alerts';
import { changePerson, openApp, pass, press, reportNetwork } from '@/testing/openApp';
import { refusal, requests, respond } from '@/testing/server';
import { AppText } from './AppText';
import { Button } from './Button';
import { useWrite } from './useWrite';
import { WriteSheet } from './WriteSheet';

const told = [['Done', 'The gate is open.']];
const toldElsewhere = [['Done', 'Open · Gate 1\nThe gate is open.']];
const leadAway = () => router.replace('/settings/language');
type Ending = Partial<Parameters<typeof useWrite>[0]>;
let ending: Ending;

/** A gate of the warehouse, and the write that opens it. */
function Gate() {
  const { id } = useLocalSearchParams<{ id: string }>();
  const gate = useQuery({ queryKey: ['gate', id], queryFn: () => apiRequest<string>(`/gates/${id}`) });
  const opening = useWrite({
    name: ['open-gate', id],
    about: ['Open', `Gate ${id}`],
    run: () => apiRequest(`/gates/${id}/open`, { method: 'POST' }),
    refresh: [['gate']],
    success: { title: 'Done', message: 'The gate is open.' },
    ...ending,
  });
  const openTwice = () => {
    opening.start('');
    opening.start('');
  };
  return (
    <>
      <AppText>{gate.data}</AppText>
      <Button loading={opening.running} onPress={opening.sheet.open}>
        Open
      </Button>
      <Button onPress={openTwice}>Open at once</Button>
      <WriteSheet write={opening} title="Open the gate?" confirmLabel="Confirm" />
    </>
  );
}

const confirm = async () => {
  await press('Open');
  await press('Confirm');
};
const visit = async (address: `/order/${number}` | '/settings/language') => {
  act(() => router.push(address));
  await pass(100);
};
const back = async () => {
  act(() => router.back());
  await pass(100);
};

const sent = () => requests('/gates/1/open').length;
let reply: (data: unknown) => Promise<void>;
const answersLate = () =>
  new Promise((resolve) => {
    reply = async (data) => {
      await act(async () => resolve(data));
      await pass(100);
    };
  });

beforeEach(async () => {
  ending = {};
  respond('/gates/1', 'Shut');
  respond('/gates/1/open', answersLate);
  await openApp('/settings', {}, { '(app)/order/[id]': Gate });
  await visit('/order/1');
});

it('runs once for two taps at the same moment, and again when it has ended', async () => {
  await press('Open at once');
  expect(sent()).toBe(1);
  await reply(null);
  expect(alerts()).toEqual(told);
  await press('Open at once');
  expect(sent()).toBe(2);
});

it('goes out once when the network is back, though its screen was left and opened again', async () => {
  await reportNetwork({ isConnected: false });
  await confirm();
  await press('Close');
  await back();
  await visit('/order/1');
  expect(screen.getByRole('button', { name: 'Open' })).toBeDisabled();
  await press('Open at once');
  expect(sent()).toBe(0);

  respond('/auth/captcha/public-key', {});
  await press('Check again');
  expect(sent()).toBe(1);
  await reply(null);
  await pass(2000);
  expect(alerts()).toEqual(toldElsewhere);
  expect(screen.getByRole('button', { name: 'Open' })).toBeEnabled();
});

it('goes out in the order in which the writes of one record were made, and one alert tells all', async () => {
  await back();
  ending = { inOrder: ['gates'] };
  for (const id of [2, 3]) respond(`/gates/${id}`, 'Shut');
  respond('/gates/2/open', answersLate);
  respond('/gates/3/open', null);
  const order = () => requests().flatMap(({ path }) => path.match(/\d(?=\/open)/) ?? []);
  await reportNetwork({ isConnected: false });
  for (const id of [2, 3]) {
    await visit(`/order/${id}`);
    await press('Open at once');
    await back();
  }
  respond('/auth/captcha/public-key', {});
  await press('Check again');
  expect(order()).toEqual(['2']);
  await reply(null);
  expect(order()).toEqual(['2', '3']);
  await pass(2000);
  expect(alerts()).toEqual([['Done', 'Open · Gate 2\nThe gate is open.\nOpen · Gate 3\nThe gate is open.']]);
});

it('is told in one alert with what was still on its way', async () => {
  await press('Open at once');
  const replyFirst = reply;
  await back();
  respond('/gates/2', 'Shut');
  respond('/gates/2/open', answersLate);
  await visit('/order/2');
  await press('Open at once');
  await back();
  await replyFirst(null);
  await pass(8000);
  expect(alerts()).toEqual([]);
  await reply(null);
  await pass(2000);
  expect(alerts()).toEqual([['Done', 'Open · Gate 1\nThe gate is open.\nOpen · Gate 2\nThe gate is open.']]);
});

it('is refused without a network where it must not wait', async () => {
  await back();
  ending = { onlineOnly: true };
  await visit('/order/1');
  await reportNetwork({ isConnected: false });
  await confirm();
  expect(screen.getByRole('alert')).toHaveTextContent(/nothing was sent/);
  respond('/auth/captcha/public-key', {});
  await press('Check again');
  expect(sent()).toBe(0);
  await press('Confirm');
  expect(sent()).toBe(1);
});

it.each([
  ['once the screen shows it', 5000, 'Open wide'],
  ['after ten seconds in any case', 10_000, 'Shut'],
])('is reported %s', async (_, milliseconds, shown) => {
  await confirm();
  respond('/gates/1', () => new Promise((resolve) => setTimeout(resolve, shown === 'Shut' ? 60_000 : 5000, shown)));
  await reply(null);
  // The sheet has done its part.
  expect(screen.queryByText('Open the gate?')).toBeNull();
  await pass(milliseconds - 200);
  expect(alerts()).toEqual([]);
  expect(screen.getByRole('button', { name: 'Open' })).toBeDisabled();
  await pass(200);
  expect(alerts()).toEqual(told);
  expect(screen.getByText(shown)).toBeVisible();
});

it('has the pages underneath read again when they come to the front, each once', async () => {
  for (const id of [2, 3]) respond(`/gates/${id}`, 'Shut');
  await visit('/order/2');
  await visit('/order/3');
  respond('/gates/3/open', null);
  const reads = () => [1, 2, 3].map((id) => requests(`/gates/${id}`).length);
  expect(reads()).toEqual([1, 1, 1]);

  await press('Open at once');
  // Back leads to the second, where nobody should see old values first.
  expect(reads()).toEqual([1, 2, 2]);
  await back();
  expect(reads()).toEqual([1, 2, 2]);
  await back();
  expect(reads()).toEqual([2, 2, 2]);
  await visit('/settings/language');
  await back();
  expect(reads()).toEqual([2, 2, 2]);
});

describe('a failure', () => {
  const refused = refusal(1400, 'The gate is stuck.');

  it('stays in its sheet, also when that is opened again', async () => {
    await confirm();
    await reply(refused());
    await press('Cancel');
    await press('Open');
    expect(screen.getByRole('alert')).toHaveTextContent('The gate is stuck.');
    expect(alerts()).toEqual([]);
  });

  it.each([
    ['its sheet is closed', () => press('Close'), /^The gate is stuck/],
    ['its screen is left', back, /^Open · Gate 1\nThe gate is stuck/],
    ['another screen lies over its own', () => visit('/settings/language'), /^Open · Gate 1\nThe gate is stuck/],
  ])('shows in a dialog when %s', async (_, leave, reason) => {
    await confirm();
    await leave();
    await reply(refused());
    expect(alerts()).toEqual([['Operation failed', expect.stringMatching(reason)]]);
  });

  it('whose page is gone offers to send the same again', async () => {
    await press('Open at once');
    await back();
    await reply(refused());
    await answer('Retry');
    expect(sent()).toBe(2);
    await reply(null);
    await pass(2000);
    expect(alerts()).toEqual(toldElsewhere);
  });

  it('that ends the session is told with all that was waiting, and nothing more goes out', async () => {
    respond('/auth/captcha/img', { id: '1', img: '' });
    ending = { inOrder: ['gates'] };
    await back();
    respond('/gates/2/open', answersLate);
    for (const id of [2, 1]) {
      respond(`/gates/${id}`, 'Shut');
      await visit(`/order/${id}`);
      await press('Open at once');
    }
    await reply(refusal(401, 'Who are you?', 401)());
    expect(alerts()).toEqual([['You Were Signed Out', expect.stringMatching(/:\nOpen · Gate 2\nOpen · Gate 1$/)]]);
    expect(sent()).toBe(0);
  });
});

describe('without an answer', () => {
  const doubt = [['Check First', expect.stringMatching('may have carried this out')]];
  const page = (status: number) => () => new Response('<!doctype html><h1>Back soon</h1>', { status });

  it.each([
    ['the connection drops', () => Promise.reject(new TypeError('Network request failed'))],
    ['a gateway speaks for the server', page(502)],
    ['a web page comes in its place', page(200)],
    ['it is cut off', () => new Response('{"code":200,"da')],
  ])('it may have been carried out when %s', async (_, answer) => {
    respond('/gates/1/open', answer);
    await press('Open');
    respond('/gates/1', 'Open wide');
    await press('Confirm');
    expect(alerts()).toEqual(doubt);
    expect(screen.queryByText('Open the gate?')).toBeNull();
    expect(screen.getByText('Open wide')).toBeVisible();
    await press('Open');
    expect(screen.getByRole('alert')).toHaveTextContent(/may have carried this out/);
  });

  it('names what it was to a person who has left its page, and is known when that is opened anew', async () => {
    await press('Open at once');
    await back();
    await reply(page(504)());
    expect(alerts()).toEqual([['Check First', expect.stringMatching(/^Open · Gate 1\nThe server didn’t reply/)]]);
    await answer('OK');
    await visit('/order/1');
    await press('Open');
    expect(screen.getByRole('alert')).toHaveTextContent(/may have carried this out/);
    respond('/gates/1/open', null);
    await press('Confirm');
    expect(alerts()).toEqual(told);
    await press('Open');
    expect(screen.queryByRole('alert')).toBeNull();
  });

  it('is no question any more to a page opened anew where a second time changes nothing', async () => {
    await back();
    ending = { run: () => apiRequest('/gates/1/open', { method: 'PUT' }) };
    await visit('/order/1');
    respond('/gates/1/open', page(504));
    await press('Open at once');
    expect(alerts()).toEqual(doubt);
    await press('Open');
    expect(screen.getByRole('alert')).toHaveTextContent(/may have carried this out/);
    await back();
    await visit('/order/1');
    await press('Open');
    expect(screen.queryByRole('alert')).toBeNull();
  });

  it('is sent again only by a person who has looked', async () => {
    await back();
    ending = { whereToLook: { title: 'Languages', address: '/settings/language' } };
    await visit('/order/1');
    respond('/gates/1/open', page(504));
    await press('Open at once');
    expect(alerts()).toEqual([['Check First', expect.stringMatching('Check “Languages” before')]]);
    await answer('Check Now');
    expect(screen.getByText('Display Language')).toBeVisible();
    await back();

    respond('/gates/1/open', null);
    await press('Open at once');
    await answer('Review');
    expect(sent()).toBe(1);
    await answer('Retry');
    expect(sent()).toBe(2);
    expect(alerts()).toEqual(told);
  });
});

describe('a screen that has done its work', () => {
  const finished = { finish: () => ({ label: 'To the language', go: leadAway }) };
  const openGate = async (endsWith: Ending) => {
    await back();
    ending = endsWith;
    await visit('/order/1');
    await press('Open at once');
  };

  it('leads on with the report’s button, and is locked until then', async () => {
    await openGate(finished);
    await reply(null);
    await press('Open at once');
    expect(sent()).toBe(1);
    expect(screen.getByRole('button', { name: 'Open' })).toBeDisabled();
    await answer('To the language');
    expect(screen.getByText('Display Language')).toBeVisible();
  });

  it('isn’t read again when its record has ended', async () => {
    await openGate({ outdate: [['gate', '1']], leave: leadAway });
    const read = requests('/gates/1').length;
    await reply(null);
    await answer('OK');
    expect(screen.getByText('Display Language')).toBeVisible();
    expect(requests('/gates/1')).toHaveLength(read);
  });

  it.each([
    ['leads on when the person comes back', finished, 'Display Language'],
    ['stays where it only had to go', { leave: leadAway }, 'Shut'],
  ])('%s', async (_, endsWith, shown) => {
    await openGate(endsWith);
    await visit('/settings/language');
    await reply(null);
    await pass(2000);
    expect(alerts()).toEqual(toldElsewhere);
    await answer('OK');
    await back();
    expect(screen.getByText(shown)).toBeVisible();
  });

  it('leads on soon where the person has come back first, whatever else is on its way', async () => {
    await openGate(finished);
    const replyFirst = reply;
    respond('/gates/2', 'Shut');
    respond('/gates/2/open', answersLate);
    await visit('/order/2');
    await press('Open at once');
    await replyFirst(null);
    await back();
    await pass(2000);
    expect(alerts()).toEqual(toldElsewhere);
    await answer('OK');
    expect(screen.getByText('Display Language')).toBeVisible();
  });
});

it.each([
  ['is done', null],
  ['has failed', refusal(1400, 'The gate is stuck.')()],
])('tells the next person nothing when it %s', async (_, data) => {
  respond('/auth/captcha/img', { id: '1', img: '' });
  await confirm();
  await changePerson();
  await answer('OK');
  await reply(data);
  await pass(2000);
  expect(alerts()).toEqual([]);
});

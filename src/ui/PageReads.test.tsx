import { useQueries } from '@tanstack/react-query';
import { act, screen } from '@testing-library/react-native';
import { router } from 'expo-router';
import { Text } from 'react-native';
import { byWalking } from '@/frame/findPagedRecordById';
import { apiRequest } from '@/frame/restClient';
import { openApp, pass, turnApp } from '@/testing/openApp';
import { refusal, requests, respond } from '@/testing/server';

const keys = [['orders'], ['workbench'], ['choices'], ['product', byWalking]] as const;

/** A tab that shows one record of each kind. */
function Records() {
  const reads = useQueries({
    queries: keys.map((queryKey) => ({ queryKey, queryFn: () => apiRequest<string>(`/${queryKey[0]}`) })),
  });
  return reads.map(({ status, data }, index) => (
    <Text key={index}>
      {status}: {data}
    </Text>
  ));
}

const readAgain = () =>
  keys.flatMap(([area]) =>
    requests(`/${area}`)
      .slice(1)
      .map(() => area),
  );
const later = (milliseconds: number) => jest.setSystemTime(Date.now() + milliseconds);
const day = 24 * 60 * 60_000;

beforeEach(async () => {
  // Whenever the tests run: late in the evening a lunch would end on the next day.
  jest.useFakeTimers({ now: new Date('2026-03-10T11:00') });
  for (const [area] of keys) respond(`/${area}`, `${area} of the morning`);
  await openApp('/settings', {}, { '(app)/(tabs)/settings': Records });
});

const lookElsewhere = async (milliseconds: number) => {
  act(() => router.push('/settings/panel'));
  await pass(100);
  later(milliseconds);
  act(() => router.back());
  await pass(3000);
};

const leaveTheApp = async (milliseconds: number) => {
  await turnApp('background');
  later(milliseconds);
  await turnApp('active');
  await pass(3000);
};

it.each([
  ['a look at another page', lookElsewhere, 10_000, []],
  ['a longer one', lookElsewhere, 30_000, ['orders']],
  ['a night there', lookElsewhere, day, ['orders', 'workbench']],
  ['a look at another app', leaveTheApp, 60_000, []],
  ['lunch', leaveTheApp, 60 * 60_000, ['orders']],
  ['a night', leaveTheApp, day, ['orders', 'workbench']],
])('after %s a page reads again what is old by then', async (_, leave, milliseconds, areas) => {
  await leave(milliseconds);
  expect(readAgain()).toEqual(areas);
});

it.each([
  ['the page', lookElsewhere],
  ['the app', leaveTheApp],
])('who comes back to %s while the server has trouble sees what was there', async (_, leave) => {
  respond('/orders', refusal(500, 'Busy'));
  await leave(day);
  expect(readAgain()).toContain('orders');
  expect(screen.getByText('success: orders of the morning')).toBeVisible();
  respond('/orders', 'orders of the evening');
  await leave(day);
  expect(screen.getByText('success: orders of the evening')).toBeVisible();
});

import { QueryClient, QueryClientProvider, useQuery } from '@tanstack/react-query';
import { act, render, screen, userEvent } from '@testing-library/react-native';
import { useState } from 'react';
import { AccessibilityInfo } from 'react-native';
import type { PagedResult } from '@/frame/values';
import { AppText } from './AppText';
import { PagedList } from './PagedList';

type Crate = { id?: number; name: string };

/** What the server gives for each page; it fails for the others. */
let pages: Record<number, PagedResult<Crate> | Promise<never>>;
let client: QueryClient;
const reload = () =>
  act(async () => {
    await client.invalidateQueries();
    // The library tells its screens a moment later.
    await new Promise((resolve) => setTimeout(resolve));
  });

function Crates({ openedOn }: { openedOn: number }) {
  const [page, setPage] = useState(openedOn);
  const query = useQuery({
    queryKey: [page],
    queryFn: async () => pages[page] ?? Promise.reject(new Error('No reply')),
  });
  return (
    <PagedList query={query} page={page} onPage={setPage} empty="No crates" keyOf={(crate) => crate.id}>
      {(crate) => <AppText>{crate.name}</AppText>}
    </PagedList>
  );
}

async function open(page: number, reply?: PagedResult<Crate>) {
  pages = { [page]: reply };
  client = new QueryClient({ defaultOptions: { queries: { retry: false, gcTime: Infinity } } });
  render(
    <QueryClientProvider client={client}>
      <Crates openedOn={page} />
    </QueryClientProvider>,
  );
  await screen.findByText(reply ? /^Page/ : 'Retry');
}

it('steps back from a page that loses its last record while it is open', async () => {
  await open(3, { items: [{ id: 41, name: 'Leeks' }], total: 41 });
  pages = { 2: { items: [{ id: 40, name: 'Limes' }], total: 40 }, 3: { items: [], total: 40 } };
  await reload();
  expect(await screen.findByText('Limes')).toBeVisible();
});

it('stays on a page that was opened beyond the last', async () => {
  await open(7, { items: [], total: 45 });
  await reload();
  expect(screen.getByText('No crates')).toBeVisible();
  expect(screen.getByText('Page 3/3 · 45 items')).toBeVisible();
  expect(screen.getByRole('button', { name: 'Previous' })).toBeEnabled();
});

it('keeps the way to the other pages where one fails to load', async () => {
  await open(2, { items: [{ id: 21, name: 'Leeks' }], total: 41 });
  await userEvent.press(screen.getByRole('button', { name: 'Next' }));
  expect(await screen.findByRole('alert')).toBeVisible();
  expect(screen.getByText('Page 3/3 · 41 items')).toBeVisible();
  await userEvent.press(screen.getByRole('button', { name: 'Previous' }));
  expect(await screen.findByText('Leeks')).toBeVisible();
});

it('can be turned while its page is read again', async () => {
  await open(1, { items: [{ id: 1, name: 'Leeks' }], total: 21 });
  pages = { 1: new Promise<never>(() => undefined), 2: { items: [{ id: 21, name: 'Limes' }], total: 21 } };
  act(() => void client.invalidateQueries());
  await userEvent.press(screen.getByRole('button', { name: 'Next' }));
  expect(await screen.findByText('Limes')).toBeVisible();
});

it('leads to the first page from another one that is opened and fails to load', async () => {
  await open(2, undefined);
  pages = { 1: [{ name: 'Leeks' }] };
  expect(screen.queryByText(/^Page/)).toBeNull();
  await userEvent.press(screen.getByRole('button', { name: 'Previous' }));
  expect(await screen.findByText('Leeks')).toBeVisible();
});

it('shows every record, also those under one id or none, and counts them where the server doesn’t', async () => {
  const failures = jest.spyOn(console, 'error');
  const names = ['Leeks', 'Limes', 'Pears', 'Plums'];
  await open(
    1,
    names.map((name, index) => ({ id: index < 2 ? 1 : undefined, name })),
  );
  for (const name of names) expect(screen.getByText(name)).toBeVisible();
  expect(screen.getByText('Page 1/1 · 4 items')).toBeVisible();
  expect(failures).not.toHaveBeenCalled();
});

it('says what one has searched or turned to, once, when no more follows, and not the first page', async () => {
  jest.useFakeTimers();
  const announce = jest.mocked(AccessibilityInfo.announceForAccessibilityWithOptions).mockClear();
  await open(1, { items: [{ id: 1, name: 'Leeks' }], total: 41 });
  pages = { 2: { items: [{ id: 2, name: 'Limes' }], total: 41 }, 3: { items: [], total: 41 } };
  await userEvent.press(screen.getByRole('button', { name: 'Next' }));
  await screen.findByText('Limes');
  await userEvent.press(screen.getByRole('button', { name: 'Next' }));
  await screen.findByText('No crates');
  act(() => jest.runOnlyPendingTimers());
  expect(announce.mock.calls.map(([text]) => text)).toEqual(['No crates']);
  jest.useRealTimers();
});

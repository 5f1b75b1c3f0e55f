import { onlineManager, QueryClient, QueryClientProvider, skipToken, useQuery } from '@tanstack/react-query';
import { render, screen, userEvent } from '@testing-library/react-native';
import { AppText } from './AppText';
import { PaginationFooter } from './PaginationFooter';
import { loadStateOf, QueryState } from './QueryState';

type Load = () => Promise<string>;

function Page({ loadOrder, loadCustomer }: { loadOrder: Load; loadCustomer: Load | typeof skipToken }) {
  const order = useQuery({ queryKey: ['order'], queryFn: loadOrder });
  const customer = useQuery({ queryKey: ['customer'], queryFn: loadCustomer });
  return (
    <QueryState {...loadStateOf(order, customer)}>
      <AppText>{`${order.data} for ${customer.data ?? 'nobody'}`}</AppText>
    </QueryState>
  );
}

function open(page: React.ReactElement) {
  const client = new QueryClient({ defaultOptions: { queries: { retry: false, gcTime: Infinity } } });
  render(<QueryClientProvider client={client}>{page}</QueryClientProvider>);
}

describe('a page that waits for its reads', () => {
  afterEach(() => onlineManager.setOnline(true));

  it('loads while a first read waits for the network, and shows its content when that is back', async () => {
    onlineManager.setOnline(false);
    open(<Page loadOrder={async () => 'Order 7'} loadCustomer={skipToken} />);
    expect(screen.getByText('Loading business data')).toBeVisible();

    onlineManager.setOnline(true);
    // The customer's read is switched off, so the page doesn't wait for it.
    expect(await screen.findByText('Order 7 for nobody')).toBeVisible();
  });

  it('shows the first failure and repeats every read that failed, and no other', async () => {
    const loadOrder = jest.fn<Promise<string>, []>().mockResolvedValue('Order 7');
    const loadCustomer = jest.fn<Promise<string>, []>().mockRejectedValueOnce(new Error('No such customer'));
    loadCustomer.mockResolvedValue('Hansen');
    open(<Page loadOrder={loadOrder} loadCustomer={loadCustomer} />);

    expect(await screen.findByText('No such customer')).toBeVisible();
    await userEvent.press(screen.getByRole('button', { name: 'Retry' }));
    expect(await screen.findByText('Order 7 for Hansen')).toBeVisible();
    expect(loadOrder).toHaveBeenCalledTimes(1);
  });

  it('has words of its own for a failure that brings none', () => {
    render(
      <QueryState loading={false} error="ECONNRESET">
        {null}
      </QueryState>,
    );
    expect(screen.getByText('Failed to load business data')).toBeVisible();
    expect(screen.queryByRole('button')).toBeNull();
  });
});

describe('the pages of a list', () => {
  it.each([
    // page, records, summary, what Previous and Next ask for
    { page: 1, total: 0, summary: 'Page 1/1 · 0 items' },
    { page: 0, total: 45, summary: 'Page 1/3 · 45 items', next: 2 },
    { page: 2, total: 45, summary: 'Page 2/3 · 45 items', previous: 1, next: 3 },
    { page: 3, total: 45, summary: 'Page 3/3 · 45 items', previous: 2 },
    { page: 7, total: 45, summary: 'Page 3/3 · 45 items', previous: 2 },
    // The last record of page 2 has just been handled.
    { page: 2, total: 20, summary: 'Page 1/1 · 20 items', previous: 1 },
    { page: 2, total: 45, loading: true, summary: 'Page 2/3 · 45 items' },
  ])('page $page of $total records', async ({ page, total, loading = false, summary, previous, next }) => {
    const onChange = jest.fn();
    render(<PaginationFooter page={page} pageSize={20} total={total} loading={loading} onChange={onChange} />);
    expect(screen.getByText(summary)).toBeVisible();

    await userEvent.press(screen.getByRole('button', { name: 'Previous' }));
    await userEvent.press(screen.getByRole('button', { name: 'Next' }));
    expect(onChange.mock.calls.flat()).toEqual([previous, next].filter(Boolean));
  });
});

import { act, screen, userEvent } from '@testing-library/react-native';
import { Linking } from 'react-native';
import type { ScanResolveResult } from '@/frame/api/warehouse/scan';
import type { Permission } from '@/platform/access';
import { askForCamera } from '@/platform/camera';
import { CodeScanner } from '@/platform/CodeScanner';
import { alerts, answer } from '@/testing/alerts';
import { openApp, pass, press, pull } from '@/testing/openApp';
import { refusal, requests, respond } from '@/testing/server';
import { onlyTarget, scanAddresses } from './scanAddresses';

jest.mock('@/platform/camera', () => ({ askForCamera: jest.fn() }));
jest.mock('@/platform/CodeScanner', () => ({ CodeScanner: jest.fn(() => null) }));

const allowCamera = (answer: Permission) => jest.mocked(askForCamera).mockReset().mockResolvedValue(answer);
const camera = () => screen.UNSAFE_queryByType(CodeScanner);
const sees = async (...codes: string[]) => {
  const { onCode } = camera()!.props;
  // Before the next picture is drawn.
  await act(async () => codes.forEach(onCode));
  await pass(100);
};
const search = async (text: string) => {
  const field = screen.getByLabelText('Order / Batch / Barcode / SKU');
  await userEvent.clear(field);
  await userEvent.type(field, text, { submitEditing: true });
  await pass(100);
};
const back = async () => {
  await press('Back');
};
const asked = () => requests('/warehouse/scan/resolve').map(({ query }) => query);

beforeEach(() => void allowCamera('granted'));

it('opens the one record of a scanned code, once, and has the camera on only while it is in front', async () => {
  respond('/warehouse/scan/resolve', { orders: { list: [{ id: 7, orderNo: 'SO-7', status: 'picking' }] } });
  const { getPathname } = await openApp('/business/inventory-scan', { permissions: ['erp:order:view'] });
  await sees('SO-7', 'SO-8');
  expect(asked()).toEqual(['keyword=SO-7&pageSize=10']);
  expect(getPathname()).toBe('/order/7');

  await back();
  await pass(1000);
  expect(getPathname()).toBe('/business/inventory-scan');
  expect(screen.getByRole('button', { name: 'Order Detail' })).toBeVisible();
  expect(camera()).toBeNull();

  await press('Scan');
  expect(camera()).not.toBeNull();
  await press('Inventory');
  expect(camera()).toBeNull();
  await back();
  expect(camera()).not.toBeNull();
});

it('says so where no code can be read', async () => {
  await openApp('/business/inventory-scan', { permissions: ['*'] });
  await act(async () => camera()!.props.onFailure());
  expect(screen.getByText(/Type the code instead/)).toBeVisible();
});

it('opens nothing more for a code when its record is done and another one is left', async () => {
  respond('/warehouse/scan/resolve', { deliveryTasks: [{ id: 3 }] });
  const { getPathname } = await openApp('/business/inventory-scan', { permissions: ['*'] });
  await search('SO-7');
  expect(getPathname()).toBe('/business/delivery/3');
  await back();
  respond('/warehouse/scan/resolve', { orders: [{ id: 7 }] });
  await pull();
  expect(screen.getByRole('button', { name: 'Order Detail' })).toBeVisible();
  expect(getPathname()).toBe('/business/inventory-scan');
});

it('opens the same record again only after another one', async () => {
  const found: Record<string, ScanResolveResult> = {
    one: { orders: [{ id: 1 }] },
    two: { orders: [{ id: 1 }, { id: 2 }] },
    other: { deliveryTasks: [{ id: 3 }] },
  };
  respond('/warehouse/scan/resolve', ({ query }: { query: string }) => found[/keyword=(\w+)/.exec(query)![1]!]);
  const { getPathname } = await openApp('/business/inventory-scan', { permissions: ['*'] });
  const opened: string[] = [];
  for (const code of [' one ', 'two', 'one', 'other', 'one']) {
    await search(code);
    opened.push(getPathname());
    if (getPathname() !== '/business/inventory-scan') await back();
  }
  const stays = '/business/inventory-scan';
  expect(opened).toEqual(['/order/1', stays, stays, '/business/delivery/3', '/order/1']);
});

it('finds what is typed where there is no camera, and says when that fails', async () => {
  allowCamera('refused');
  respond('/warehouse/scan/resolve', refusal(1400, 'The labels are being printed anew.'));
  await openApp('/business/inventory-scan', { permissions: ['erp:inventory:view'] });
  expect(alerts()).toEqual([['Camera Permission Required', 'Allow camera access before scanning inventory.']]);
  await search('  ');
  expect(asked()).toEqual([]);
  await search('L-1');
  await pass(2000);
  expect(screen.getByText('The labels are being printed anew.')).toBeVisible();
  respond('/warehouse/scan/resolve', null);
  await press('Retry');
  expect(screen.getByText('No matching orders, batches, or inventory were found.')).toBeVisible();
});

it('leads to the phone’s settings where the system no longer asks for the camera', async () => {
  allowCamera('blocked');
  const openSettings = jest.spyOn(Linking, 'openSettings').mockResolvedValue();
  await openApp('/business/inventory-scan', { permissions: ['erp:inventory:view'] });
  expect(alerts()).toEqual([['Camera Permission Required', 'Allow camera access before scanning inventory.']]);
  await answer('Phone Settings');
  expect(openSettings).toHaveBeenCalled();
});

it('asks neither for the camera nor the server where the account may see nothing of it', async () => {
  await openApp('/business/inventory-scan', { permissions: ['erp:picking:view'] });
  expect(screen.getByText('This account cannot view orders, delivery tasks, or inventory.')).toBeVisible();
  expect(askForCamera).not.toHaveBeenCalled();
});

it.each([
  ['erp:delivery:view', '/business/inventory-scan', false],
  ['erp:picking:view', '/settings', true],
])('with the right %s the tools of a tab lead to %s', async (permission, path, staysOpen) => {
  const { getPathname } = await openApp('/settings', { permissions: [permission] });
  await userEvent.press(screen.getByRole('button', { name: 'Tools' }));
  await userEvent.press(screen.getByRole('menuitem', { name: 'Scan' }));
  await pass(100);
  expect(getPathname()).toBe(path);
  expect(screen.queryByRole('menuitem') !== null).toBe(staysOpen);
});

const stock = { productId: '9', warehouseId: 1, skuId: 2 };

it.each<[ScanResolveResult, string[], string | undefined]>([
  [{ orders: [{ id: 1 }], deliveryTasks: [{ id: 2 }] }, ['*'], undefined],
  [{ orders: [{ id: 1 }], deliveryTasks: [{ id: 2 }] }, ['erp:order:view'], '/(app)/order/[id] 1'],
  [{ orders: [{ id: 0 }], deliveryTasks: [{ id: 2 }] }, ['*'], '/(app)/business/delivery/[id] 2'],
  // Several batches of one product.
  [{ inventoryBatches: [stock, stock], inventoryStocks: [stock] }, ['*'], '/(app)/business/product-detail/[id] 9'],
  [{ inventoryStocks: [stock] }, ['erp:inventory:view'], undefined],
  [null, ['*'], undefined],
])('of %j an account with %j opens %s', (result, permissions, address) => {
  const target = onlyTarget(result, scanAddresses(permissions));
  const { pathname, params } = (target ?? {}) as { pathname?: string; params?: { id: number } };
  expect(pathname && `${pathname} ${params?.id}`).toBe(address);
});

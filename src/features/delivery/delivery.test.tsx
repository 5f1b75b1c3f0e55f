import { fireEvent, screen, userEvent } from '@testing-library/react-native';
import type { ImagePickerAsset } from 'expo-image-picker';
import { choosePhoto } from '@/platform/photoLibrary';
import { currentPosition } from '@/platform/position';
import type { DeliveryTaskRecord } from '@/frame/api/warehouse/deliveryTasks';
import { alerts, answerAlert } from '@/testing/alerts';
import { openApp, pass, reportNetwork } from '@/testing/openApp';
import { refusal, requests, respond } from '@/testing/server';

jest.mock('@/platform/photoLibrary');
jest.mock('@/platform/position');

const press = async (name: string) => {
  await userEvent.press(screen.getAllByRole('button', { name }).at(-1)!);
  await pass(100);
};
const type = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);
const answer = async (label: string) => {
  await answerAlert(label);
  await pass(100);
};
const submit = async () => {
  await press('Submit');
  await answer('Submit');
};
const addPhoto = async (fileName: string) => {
  const photo = { uri: `file:///${fileName}`, fileName } as ImagePickerAsset;
  jest.mocked(choosePhoto).mockResolvedValue({ outcome: 'chosen', photo });
  await press('Upload Photo');
};
const sent = (path: string) => requests(`/warehouse/delivery${path}`).map(({ body }) => body);

const driver = (permissions = ['*']) => ({
  permissions,
  account: { username: 'budi', roles: [{ value: 'tenant_driver_city' }] },
});
const flags = { canLoad: false, canException: false, canSign: true, canCollectCod: true, canSubmitReceipt: true };
const task: DeliveryTaskRecord = {
  id: 7,
  deliveryNo: 'DL-7',
  status: 'delivering',
  actionState: flags,
  customerName: 'Quince',
  deliveryAddress: 'Quay 1',
  codAmount: '120.50',
  vehicleId: '21',
};
const position = { latitude: 31.2345678, longitude: 121.4, accuracy: 12.346, speed: 10, time: 1_790_000_000_000 };

beforeEach(() => {
  respond('/warehouse/delivery/tasks/7', task);
  for (const read of ['/tasks/7/proofs', '/map', '/waypoints']) respond(`/warehouse/delivery${read}`, []);
  respond('/warehouse/delivery/locations', null);
  jest.mocked(currentPosition).mockReset().mockResolvedValue({ outcome: 'found', position });
});

describe('a step of the driver', () => {
  it('given without a network waits for it, with its photo, and behind the step before it', async () => {
    respond('/business-upload/common-image', { url: 'photo 1' });
    for (const step of ['sign', 'collect-cod']) respond(`/warehouse/delivery/tasks/7/${step}`, null);
    await openApp('/business/delivery/7', driver());
    await reportNetwork({ isConnected: false });
    await press('Sign');
    await addPhoto('door.png');
    await press('Capture Location');
    type('On-site Remark', '  Left with the cook ');
    const confirmedAt = new Date();
    await submit();
    expect(screen.getByText(/^Waiting for the connection/)).toBeVisible();
    await press('Back');
    expect(screen.getByText(/^Sign: Waiting for the connection/)).toBeVisible();
    await press('Collect COD');
    await submit();
    expect(sent('/tasks/7/sign')).toEqual([]);

    respond('/auth/captcha/public-key', {});
    await press('Check again');
    const writes = requests().filter(({ method }) => method === 'POST');
    expect(writes.map(({ path }) => path.split('/').at(-1))).toEqual([
      'locations',
      'common-image',
      'sign',
      'collect-cod',
    ]);
    expect(sent('/tasks/7/sign')).toEqual([
      {
        occurredAt: expect.any(String),
        latitude: 31.2345678,
        longitude: 121.4,
        remark: 'Left with the cook',
        proofImages: ['photo 1'],
      },
    ]);
    const { occurredAt } = sent('/tasks/7/sign')[0] as { occurredAt: string };
    expect(Date.parse(occurredAt) - confirmedAt.getTime()).toBeLessThan(1000);
    expect(sent('/tasks/7/collect-cod')).toEqual([{ occurredAt: expect.any(String), amount: 120.5 }]);
  });

  it('isn’t sent without a photo that the server refuses', async () => {
    respond('/business-upload/common-image', async () => {
      await new Promise((resolve) => setTimeout(resolve, 5000));
      return refusal(1400, 'The picture is broken.')();
    });
    await openApp('/business/delivery/7/action/sign', driver());
    await addPhoto('door.png');
    await submit();
    await pass(6000);
    expect(screen.getAllByText('The picture is broken.').length).toBeGreaterThan(0);
    expect(sent('/tasks/7/sign')).toEqual([]);
    expect(alerts()).toEqual([]);
  });

  it.each([
    ['partial-sign', {}, 'Enter the on-site reason.'],
    ['reject', { 'Rejection Reason': '  ' }, 'Enter the on-site reason.'],
    ['cod', { 'COD Amount': '' }, 'Enter a valid amount.'],
    ['cod', { 'COD Amount': '12 or so' }, 'Enter a valid amount.'],
    ['submit-receipt', { 'Receipt Amount': '0' }, 'Enter a valid amount.'],
  ])('%s with %j is refused after the question: %s', async (action, fields, problem) => {
    respond('/warehouse/delivery/tasks/7', {
      ...task,
      actionState: { ...flags, canPartialSign: true, canReject: true },
    });
    await openApp(`/business/delivery/7/action/${action}`, driver());
    for (const [label, text] of Object.entries(fields)) type(label, text);
    await submit();
    expect(screen.getByRole('alert')).toHaveTextContent(problem);
    expect(requests().filter(({ method }) => method === 'POST')).toEqual([]);
  });

  it('that completes takes a remark alone, and leaves it to the server whether it may', async () => {
    respond('/warehouse/delivery/tasks/7', refusal(1400, 'Busy'));
    respond('/warehouse/delivery/tasks/7/complete', null);
    await openApp('/business/delivery/7/action/complete', { permissions: ['*'] });
    await pass(5000);
    expect(screen.queryByText('On-site Evidence')).toBeNull();
    await submit();
    expect(sent('/tasks/7/complete')).toEqual([{}]);
    expect(alerts()).toEqual([['Submitted', 'Complete']]);
  });

  it.each([
    ['/business/delivery/7/action/fly', ['*'], 'Cannot open page'],
    ['/business/delivery/0/action/load', ['*'], 'Invalid delivery task ID.'],
    ['/business/delivery/0/action/load', ['erp:delivery:view'], 'This account cannot perform this delivery action.'],
    ['/business/delivery/7/action/load', ['*'], 'This action is not available in the current task state.'],
  ])('%s with the rights %j says "%s"', async (address, permissions, text) => {
    await openApp(address, { permissions });
    expect(screen.getByText(text)).toBeVisible();
    expect(screen.queryByRole('button', { name: 'Submit' })).toBeNull();
  });
});

describe('the page of a delivery', () => {
  const isOffered = (name: string) => screen.queryByRole('button', { name }) !== null;

  it('tells the office once for each state where its driver is, and shows him no office work', async () => {
    await openApp('/business/delivery/7', driver());
    expect(sent('/locations')).toEqual([
      {
        taskId: 7,
        vehicleId: 21,
        latitude: 31.2345678,
        longitude: 121.4,
        accuracy: 12.35,
        speed: 36,
        reportedAt: '2026-09-21T14:13:20.000Z',
      },
    ]);
    expect(isOffered('Assign Driver')).toBe(false);
    expect(requests('/warehouse/delivery/map')).toEqual([]);
    await press('Refresh');
    expect(sent('/locations')).toHaveLength(1);
  });

  it.each([
    ['Completed', driver()],
    ['delivering', { permissions: ['*'] }],
    ['delivering', driver(['erp:delivery:view'])],
  ])('reports no position of a "%s" one to %j', async (status, person) => {
    respond('/warehouse/delivery/tasks/7', { ...task, status });
    await openApp('/business/delivery/7', person);
    expect(screen.getByText('DL-7')).toBeVisible();
    expect(currentPosition).not.toHaveBeenCalled();
  });

  it.each([
    [{}, ['*'], ['Sign', 'Collect COD', 'Submit Receipt']],
    [{ codAmount: 0 }, ['*'], ['Sign']],
    [{ actionState: null }, ['*'], ['Load', 'Exception']],
    [{}, ['erp:delivery:view', 'erp:delivery:complete'], ['Complete']],
    [{ status: 'Cancelled' }, ['erp:delivery:view', 'erp:delivery:complete'], []],
  ])('with %j and the rights %j offers %j', async (facts, permissions, steps) => {
    respond('/warehouse/delivery/tasks/7', { ...task, ...facts });
    await openApp('/business/delivery/7', { permissions });
    const all = [
      'Load',
      'Arrive',
      'Sign',
      'Partial',
      'Reject',
      'Exception',
      'Collect COD',
      'Submit Receipt',
      'Complete',
    ];
    expect(all.filter(isOffered)).toEqual(steps);
  });
});

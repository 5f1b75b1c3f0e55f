import { screen, userEvent } from '@testing-library/react-native';
import type { ImagePickerAsset } from 'expo-image-picker';
import { Linking } from 'react-native';
import { choosePhoto } from '@/platform/photoLibrary';
import { currentPosition } from '@/platform/position';
import type { DeliveryTaskRecord } from '@/frame/api/warehouse/deliveryTasks';
import { alerts, answer } from '@/testing/alerts';
import { expectOffers } from '@/testing/offers';
import { changePerson, openApp, pass, press, reportNetwork, type } from '@/testing/openApp';
import { refusal, requests, respond } from '@/testing/server';

jest.mock('@/platform/photoLibrary');
jest.mock('@/platform/position');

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
    expect(screen.getByText(/^Will be sent once/)).toBeVisible();
    await press('Back');
    expect(screen.getByText(/^Sign: Will be sent once/)).toBeVisible();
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

  it('says on a slow line that it is being sent, on its form and on the delivery', async () => {
    respond('/warehouse/delivery/tasks/7/sign', () => new Promise(() => undefined));
    await openApp('/business/delivery/7', driver());
    await press('Sign');
    await submit();
    expect(screen.queryByText(/Being sent/)).toBeNull();
    await pass(6000);
    expect(screen.getByText('Being sent. Keep the app open.')).toBeVisible();
    await press('Back');
    expect(screen.getByText('Sign: Being sent. Keep the app open.')).toBeVisible();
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

  it('sends a photo again that was refused once, from the report of a page that was left', async () => {
    respond('/warehouse/delivery/tasks/7/sign', null);
    respond('/business-upload/common-image', async () => {
      await new Promise((resolve) => setTimeout(resolve, 5000));
      return refusal(1400, 'The store is full.')();
    });
    await openApp('/business/delivery/7', driver());
    await press('Sign');
    await addPhoto('door.png');
    await submit();
    await press('Back');
    await pass(6000);
    respond('/business-upload/common-image', { url: 'photo 1' });
    await answer('Retry');
    expect(sent('/tasks/7/sign')).toEqual([expect.objectContaining({ proofImages: ['photo 1'] })]);
  });

  it('keeps a photo whose upload broke, and sends it again before the step', async () => {
    const broken = () => Promise.reject(new TypeError('Network request failed'));
    respond('/business-upload/common-image', broken);
    respond('/warehouse/delivery/tasks/7/sign', null);
    await openApp('/business/delivery/7/action/sign', driver());
    await addPhoto('door.png');
    await addPhoto('cook.png');
    await pass(20_000);
    const said = 'Photo not uploaded. It will be sent again when you submit.';
    expect(screen.getByRole('alert')).toHaveTextContent(said);
    await press('Clear Image');
    await submit();
    await pass(20_000);
    expect(screen.getAllByRole('alert').map((text) => text.props.children)).toContain(said);
    expect(sent('/tasks/7/sign')).toEqual([]);

    // One that is chosen later is uploaded first.
    let uploads = 0;
    respond('/business-upload/common-image', () => ({ url: `photo ${++uploads}` }));
    await addPhoto('menu.png');
    await submit();
    expect(sent('/tasks/7/sign')).toEqual([expect.objectContaining({ proofImages: ['photo 2', 'photo 1'] })]);
  });

  it('that still waits shows so when it is opened again, and takes nothing', async () => {
    respond('/warehouse/delivery/tasks/7/sign', null);
    await openApp('/business/delivery/7', driver());
    await reportNetwork({ isConnected: false });
    await press('Sign');
    await submit();
    await press('Back');
    await press('Sign');
    expect(screen.getByText(/^Will be sent once/)).toBeVisible();
    expect(screen.queryByLabelText('On-site Remark')).toBeNull();
    expect(screen.queryByRole('button', { name: 'Upload Photo' })).toBeNull();
  });

  it('that was taken meanwhile has no form, and none is asked about', async () => {
    await openApp('/business/delivery/7', driver());
    await press('Sign');
    type('On-site Remark', 'Left with the cook');
    respond('/warehouse/delivery/tasks/7', { ...task, actionState: { ...flags, canSign: false } });
    await reportNetwork({ isConnected: false });
    respond('/auth/captcha/public-key', {});
    await press('Check again');
    expect(screen.getByText('This action is not available in the current task state.')).toBeVisible();
    await press('Back');
    expect(alerts()).toEqual([]);
    expect(screen.getByRole('heading', { name: 'Delivery Task Detail' })).toBeVisible();
  });

  it('that takes money and was never answered waits, also in a new form, until the delivery was read again', async () => {
    await openApp('/business/delivery/7', driver());
    await press('Collect COD');
    respond('/warehouse/delivery/tasks/7/collect-cod', () => Promise.reject(new TypeError('Network request failed')));
    respond('/auth/captcha/public-key', () => new Promise(() => undefined));
    await submit();
    await pass(12_000);
    expect(alerts()).toEqual([['Check First', expect.stringMatching('Check “Delivery Task Detail”')]]);
    await answer('Check Now');
    await press('Collect COD');
    expect(screen.getByRole('button', { name: 'Submit' })).toBeDisabled();
    expect(screen.getByRole('alert')).toHaveTextContent(/may have carried this out/);

    respond('/warehouse/delivery/tasks/7', { ...task, codAmount: 20.5 });
    respond('/auth/captcha/public-key', {});
    await pass(30_000);
    expect(screen.getByRole('button', { name: 'Submit' })).toBeEnabled();
    expect(screen.getByLabelText('COD Amount')).toHaveDisplayValue('20.5');
    expect(sent('/tasks/7/collect-cod')).toHaveLength(1);
  });

  it('that takes money goes on from what is still open where its answer was lost', async () => {
    await openApp('/business/delivery/7/action/cod', driver());
    respond('/warehouse/delivery/tasks/7/collect-cod', () => new Response('', { status: 504 }));
    respond('/warehouse/delivery/tasks/7', { ...task, codAmount: 20.5 });
    await submit();
    await answer('Close');
    expect(screen.getByLabelText('COD Amount')).toHaveDisplayValue('20.5');
  });

  it('that waits is named with all others where the session ends first', async () => {
    respond('/auth/captcha/img', { id: '1', img: '' });
    respond('/business-upload/common-image', refusal(401, 'Who are you?', 401));
    await openApp('/business/delivery/7', driver());
    await reportNetwork({ isConnected: false });
    await press('Sign');
    await addPhoto('door.png');
    await submit();
    await press('Back');
    await press('Collect COD');
    await submit();
    respond('/auth/captcha/public-key', {});
    await press('Check again');
    expect(alerts()).toEqual([['You Were Signed Out', expect.stringMatching(/\nSign · DL-7\nCOD Collected · DL-7$/)]]);
    expect(sent('/tasks/7/collect-cod')).toEqual([]);
  });

  it('isn’t taken in the name of who signs in while its photo is on its way', async () => {
    respond('/auth/captcha/img', { id: '1', img: '' });
    let upload = () => {};
    const photo = new Promise((resolve) => (upload = () => resolve({ url: 'photo 1' })));
    respond('/business-upload/common-image', () => photo);
    respond('/warehouse/delivery/tasks/7/sign', null);
    await openApp('/business/delivery/7/action/sign', driver());
    await addPhoto('door.png');
    await submit();
    await changePerson();
    upload();
    await pass(100);
    expect(sent('/tasks/7/sign')).toEqual([]);
  });

  it('that fails once its page is left says which delivery it was', async () => {
    respond('/warehouse/delivery/tasks/7/sign', refusal(1400, 'The shop is closed.'));
    await openApp('/business/delivery/7', driver());
    await reportNetwork({ isConnected: false });
    await press('Sign');
    await submit();
    await press('Back');
    respond('/auth/captcha/public-key', {});
    await press('Check again');
    expect(alerts()).toEqual([['Operation failed', 'Sign · DL-7\nThe shop is closed.']]);
  });

  it.each([
    ['partial-sign', {}, 'Enter the on-site reason.'],
    ['reject', { 'Rejection Reason': '  ' }, 'Enter the on-site reason.'],
    ['cod', { 'COD Amount': '' }, 'Enter a valid amount.'],
    ['cod', { 'COD Amount': '1,500' }, /^“COD Amount” must be .* without thousands separators/],
    // What the customer still owes isn't proposed.
    ['submit-receipt', {}, 'Enter a valid amount.'],
  ])('%s with %j is refused after the question: %s', async (action, fields, problem) => {
    respond('/warehouse/delivery/tasks/7', {
      ...task,
      unpaidAmount: 20.5,
      orderAmount: 120.5,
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

  it('offers what its state and the rights allow', async () => {
    const all = { ...flags, canLoad: true, canArrive: true, canPartialSign: true, canReject: true, canException: true };
    const states = {
      open: { ...task, actionState: all },
      'without money': { ...task, actionState: all, codAmount: 0 },
      // Where the server says nothing of the steps, the status does.
      untold: { ...task, actionState: null },
      cancelled: { ...task, status: 'Cancelled', actionState: null },
    };
    await expectOffers(
      {
        address: '/business/delivery/7',
        view: 'erp:delivery:view',
        call: '/warehouse/delivery/tasks/7',
        states,
      },
      {
        Load: ['erp:delivery:load', 'open', 'without money', 'untold'],
        Arrive: ['erp:delivery:arrive', 'open', 'without money'],
        Sign: ['erp:delivery:sign', 'open', 'without money'],
        Partial: ['erp:delivery:partial-sign', 'open', 'without money'],
        Reject: ['erp:delivery:reject', 'open', 'without money'],
        Exception: ['erp:delivery:exception', 'open', 'without money', 'untold'],
        'Collect COD': ['erp:delivery:cod-collect', 'open'],
        'Submit Receipt': ['erp:delivery:receipt-submit', 'open'],
        Complete: ['erp:delivery:complete', 'open', 'without money', 'untold'],
        'Report Location': ['erp:delivery:location-report'],
        'Assign Driver': ['erp:delivery:update'],
        'Change Vehicle': ['erp:delivery:update'],
        'Change Route': ['erp:delivery:update'],
        'Edit Fee': ['erp:delivery:update'],
      },
    );
  });

  it('offers Sign in place of Complete to those with both rights', async () => {
    await openApp('/business/delivery/7', { permissions: ['*'] });
    expect(isOffered('Sign')).toBe(true);
    expect(isOffered('Complete')).toBe(false);
  });
});

describe('the track', () => {
  const foreign = { task: { id: 8, customerName: 'Somebody else' }, customerPoint: { longitude: 1, latitude: 1 } };
  it.each([
    [[foreign], ['No location track is available for this task.']],
    [
      [foreign, { customerPoint: { lng: '0', lat: 0 }, latestLocation: { longitude: '', latitude: null, speed: 30 } }],
      ['Ready', 'Missing', 'Driver has not reported a current location.', 'Speed: 30km/h', 'Accuracy: -m'],
    ],
    [
      [
        { task: { id: 8 } },
        { task: { id: '7', driverName: 'Budi' }, latestLocation: { longitude: 121.4, latitude: 31 } },
      ],
      ['Missing', 'Reported', 'Driver: Budi'],
    ],
  ])('of %j shows %j', async (rows, texts) => {
    respond('/warehouse/delivery/map', rows);
    respond('/warehouse/delivery/waypoints', [{ task: { id: 8 }, waypoints: [{ longitude: 1, latitude: 1 }] }]);
    await openApp('/business/delivery/7', { permissions: ['*'] });
    for (const text of texts) expect(screen.getAllByText(text)[0]).toBeVisible();
    expect(screen.queryByText(/Somebody else/)).toBeNull();
  });

  it('has the proof of each step', async () => {
    respond('/warehouse/delivery/tasks/7/proofs', [
      {
        eventType: 'cod_collected',
        createdAt: '2026-03-09 08:00:00',
        actorType: 'driver',
        amount: 0,
        payChannel: 'Cash',
      },
      { eventType: 'weighed', latitude: null, longitude: null },
      { eventType: 'delivery_signed', eventName: '', latitude: 0, longitude: 3 },
    ]);
    await openApp('/business/delivery/7', driver());
    for (const text of ['COD Collected', '2026-03-09 08:00 · driver', '¥\u00A00.00', 'Channel: Cash', 'weighed']) {
      expect(screen.getAllByText(text)[0]).toBeVisible();
    }
    expect(screen.getAllByText('Location: Location recorded')).toHaveLength(1);
    expect(screen.queryByText('Signed')).toBeNull();
  });
});

it('a driver finds his day above his deliveries, and searches them by customer or order', async () => {
  respond('/warehouse/delivery/tasks', [task]);
  respond('/warehouse/delivery/workbench', {
    stats: [],
    finance: { codAmount: '80' },
    nextTasks: { records: [{ customerName: '', routeName: 'Harbour', deliveryNo: 'DL-9', status: 'DELIVERING' }] },
  });
  await openApp('/operations?mode=warehouse', driver(['erp:delivery:view']));
  for (const text of ['¥\u00A080.00', 'DL-9', 'DELIVERING']) expect(screen.getByText(text)).toBeVisible();
  type('Search warehouse/SKU/task', ' Quince ');
  await pass(100);
  expect(requests('/warehouse/delivery/tasks').at(-1)?.query).toBe(
    'customerName=Quince&orderNo=Quince&page=1&pageSize=20',
  );
  expect(screen.queryByText('DL-9')).toBeNull();
  expect(requests('/warehouse/delivery/workbench')).toHaveLength(1);
  await press('Refresh');
  expect(requests('/warehouse/delivery/workbench')).toHaveLength(2);
});

it('the deliveries of the day open without a network, also hours later and for the first time', async () => {
  const next = { ...task, id: 8, deliveryNo: 'DL-8', customerName: 'Medlar' };
  respond('/warehouse/delivery/tasks', [task]);
  respond('/warehouse/delivery/workbench', { nextTasks: [next] });
  respond('/warehouse/delivery/tasks/7', { ...task, driverName: 'Budi Hartanto' });
  await openApp('/operations?mode=warehouse', driver());
  await press('View Delivery');
  await press('Back');
  await pass(10 * 60 * 60_000);
  await reportNetwork({ isConnected: false });

  await press('View Delivery');
  expect(screen.getByText('Budi Hartanto')).toBeVisible();
  await press('Back');
  await press(/DL-8/);
  await press('Sign');
  expect(screen.getByText('DL-8')).toBeVisible();
  expect(screen.getByRole('button', { name: 'Submit' })).toBeEnabled();
});

describe('the office', () => {
  const fleet = (rows: object[]) => respond('/warehouse/delivery/vehicles', rows);

  it('changes a vehicle only once it is known which one there is', async () => {
    fleet([
      { id: 21, plateNo: 'DEMO 101' },
      { id: 0, plateNo: 'No id' },
      { id: '22', code: 'DEMO 102', vehicleType: 'Van' },
    ]);
    respond('PUT /warehouse/delivery/tasks/7/vehicle', null);
    let reply = (_: DeliveryTaskRecord) => {};
    respond('/warehouse/delivery/tasks/7', () => new Promise((resolve) => (reply = resolve)));
    await openApp('/business/delivery/7/dispatch/vehicle', { permissions: ['*'] });
    expect(screen.queryByRole('button', { name: 'Save Dispatch' })).toBeNull();
    reply(task);
    await pass(100);

    await press('Vehicle');
    expect(screen.queryByText('No id')).toBeNull();
    await press('DEMO 102');
    type('Dispatch Remark', ' Broken mirror ');
    await press('Save Dispatch');
    respond('/warehouse/delivery/tasks/7', task);
    await answer('Save');
    expect(sent('/tasks/7/vehicle')).toEqual([{ vehicleId: 22, remark: 'Broken mirror' }]);
    expect(alerts()).toEqual([['Dispatch Saved', 'Change Vehicle']]);
  });

  it.each([
    ['fee', { deliveryFee: 15 }, '', { deliveryFee: 0 }],
    ['fee', { deliveryFee: 15 }, undefined, { deliveryFee: 15 }],
    ['fee', {}, '-1', 'Enter a valid delivery fee.'],
    ['fee', {}, 'free', 'Enter a valid delivery fee.'],
    ['driver', { driverId: 0 }, undefined, 'Select a valid delivery resource.'],
    // Not among those that can be chosen by now.
    ['driver', { driverId: 99 }, undefined, { driverId: 99 }],
  ])('saves the %s of %j with "%s" as %j', async (mode, facts, fee, outcome) => {
    respond('/warehouse/delivery/drivers', [{ id: 11, account: 'budi' }]);
    respond('/warehouse/delivery/tasks/7', { ...task, ...facts });
    respond(`PUT /warehouse/delivery/tasks/7/${mode}`, null);
    await openApp(`/business/delivery/7/dispatch/${mode}`, { permissions: ['*'] });
    if (fee !== undefined) type('Delivery Fee', fee);
    await press('Save Dispatch');
    await answer('Save');
    if (typeof outcome === 'string') expect(screen.getByRole('alert')).toHaveTextContent(outcome);
    expect(sent(`/tasks/7/${mode}`)).toEqual(typeof outcome === 'string' ? [] : [outcome]);
  });

  it.each([
    ['/business/delivery/7/dispatch/colour', ['*'], 'Cannot open page'],
    ['/business/delivery/x/dispatch/fee', ['*'], 'Invalid delivery task ID.'],
    ['/business/delivery/7/location', ['erp:delivery:view'], 'This account cannot report delivery locations.'],
    ['/business/warehouse/resource/driver/create', ['*'], 'Cannot open page'],
    ['/business/warehouse/resource/vehicle/0', ['*'], 'Invalid delivery resource ID.'],
    ['/business/warehouse/resource/vehicle/edit/21', ['erp:delivery-resource:view'], /cannot maintain/],
  ])('%s with the rights %j says %s', async (address, permissions, text) => {
    await openApp(address, { permissions });
    expect(screen.getByText(text)).toBeVisible();
    // The first tab lies underneath, with reads of its own.
    expect(requests().filter(({ path }) => /delivery\/(tasks\/|drivers|vehicles)/.test(path))).toEqual([]);
  });

  it('can make a new vehicle also while the fleet loads or can’t be read', async () => {
    respond('/warehouse/delivery/vehicles', refusal(500, 'Busy'));
    await openApp('/business/warehouse/delivery-vehicle', { permissions: ['*'] });
    expect(screen.getByText('Loading business data')).toBeVisible();
    expect(screen.getByRole('button', { name: 'New Vehicle' })).toBeVisible();
    await pass(5000);
    expect(screen.getByText('Busy')).toBeVisible();
    await press('New Vehicle');
    expect(screen.getByRole('button', { name: 'Save Resource' })).toBeVisible();
  });

  it.each([
    ['vehicle', 'New Vehicle'],
    ['route', 'New Route'],
  ])('offers a new %s to those with the right', async (kind, label) => {
    await expectOffers(
      {
        address: `/business/warehouse/delivery-${kind}`,
        view: 'erp:delivery-resource:view',
        call: `/warehouse/delivery/${kind}s`,
        states: { empty: [] },
      },
      { [label]: ['erp:delivery-resource:create'] },
    );
  });

  it('offers to edit a vehicle to those with the right', async () => {
    await expectOffers(
      {
        address: '/business/warehouse/resource/vehicle/21',
        view: 'erp:delivery-resource:view',
        call: '/warehouse/delivery/vehicles',
        states: { found: [{ id: 21 }] },
      },
      { 'Edit Resource': ['erp:delivery-resource:update'] },
    );
  });

  it('finds a vehicle on a later page of the fleet, and saves it under the names that the server takes', async () => {
    const vehicle = { id: '51', plateNo: 'DEMO 151', code: 'V-51', name: 'Van', capacity: null, remark: 'Old' };
    respond('/warehouse/delivery/vehicles', ({ query }: { query: string }) =>
      query === 'page=2&pageSize=50' ? { items: [vehicle], total: 51 } : { items: [{ id: 1 }], total: 51 },
    );
    respond('PUT /warehouse/delivery/vehicles/51', null);
    await openApp('/business/warehouse/resource/vehicle/51', { permissions: ['*'] });
    expect(screen.getByText('DEMO 151')).toBeVisible();
    await press('Edit Resource');
    type('Remark', '');
    await press('Save Resource');
    await answer('Save');
    expect(requests('/warehouse/delivery/vehicles/51').map(({ body }) => body)).toEqual([
      { code: 'DEMO 151', name: 'Van', capacity: 0, status: 'active' },
    ]);
    expect(alerts()).toEqual([['Saved', 'Edit Vehicle']]);
  });

  it.each([
    [{ 'Route Code': 'R-9' }, 'Code and name are required.'],
    [{ 'Route Code': 'R-9', 'Route Name': 'Quay', 'Region Count': '2.5' }, /must be non-negative numbers/],
    [{ 'Route Code': 'R-9', 'Route Name': 'Quay', 'Customer Count': 'ten' }, /must be non-negative numbers/],
    [
      { 'Route Code': ' R-9 ', 'Route Name': 'Quay', Regions: 'North, South', 'Region Count': '2.0' },
      { code: 'R-9', name: 'Quay', extra: 'North, South', regionCount: 2, status: 'inactive' },
    ],
  ])('makes a route of %j: %s', async (fields, outcome) => {
    respond('POST /warehouse/delivery/routes', null);
    await openApp('/business/warehouse/resource/route/create', { permissions: ['*'] });
    for (const [label, text] of Object.entries(fields)) type(label, text);
    await userEvent.press(screen.getByRole('radio', { name: 'Inactive' }));
    await press('Save Resource');
    await answer('Save');
    const refused = typeof outcome === 'string' || outcome instanceof RegExp;
    if (refused) expect(screen.getByRole('alert')).toHaveTextContent(outcome);
    expect(sent('/routes')).toEqual(refused ? [] : [outcome]);
  });
});

it('a position that the phone’s settings forbid leads to them, and sends nothing', async () => {
  jest.mocked(currentPosition).mockResolvedValue({ outcome: 'blocked' });
  const openSettings = jest.spyOn(Linking, 'openSettings').mockResolvedValue();
  await openApp('/business/delivery/7/location', { permissions: ['*'] });
  await press('Report Location');
  expect(alerts()).toEqual([['Location Failed', 'Allow location access before reporting.']]);
  await answer('Phone Settings');
  expect(openSettings).toHaveBeenCalled();
  expect(sent('/locations')).toEqual([]);
});

it('a report that fails leaves no question about the position that it took by itself', async () => {
  respond('/warehouse/delivery/locations', refusal(1400, 'Busy'));
  await openApp('/business/delivery/7', { permissions: ['*'] });
  await press('Report Location');
  await press('Report Location');
  expect(screen.getByRole('alert')).toHaveTextContent('Busy');
  await press('Back');
  expect(alerts()).toEqual([]);
});

it('a position that never comes gives the buttons back', async () => {
  jest.mocked(currentPosition).mockReturnValue(new Promise(() => undefined));
  await openApp('/business/delivery/7/location', { permissions: ['*'] });
  await press('Get Current Location');
  await pass(30_000);
  expect(alerts()).toEqual([['Location Failed', 'Unable to get current location.']]);
  await answer('OK');
  await press('Report Location');
  await pass(30_000);
  expect(screen.getByRole('alert')).toHaveTextContent('Unable to get current location.');
  expect(screen.getByRole('button', { name: 'Report Location' })).toBeEnabled();
});

it('a report without a network tells where the driver was when he sent it', async () => {
  await openApp('/business/delivery/7/location', { permissions: ['*'] });
  await reportNetwork({ isConnected: false });
  await press('Report Location');
  expect(screen.getByText('Accuracy ±12.346m')).toBeVisible();
  jest.mocked(currentPosition).mockResolvedValue({ outcome: 'refused' });
  respond('/auth/captcha/public-key', {});
  await press('Check again');
  expect(sent('/locations')).toEqual([expect.objectContaining({ reportedAt: '2026-09-21T14:13:20.000Z' })]);
  expect(alerts()).toEqual([['Location Reported', 'Delivery track updated.']]);
});

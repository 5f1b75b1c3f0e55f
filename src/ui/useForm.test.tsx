import { onlineManager, queryOptions } from '@tanstack/react-query';
import { act, screen, userEvent } from '@testing-library/react-native';
import type { ImagePickerAsset } from 'expo-image-picker';
import { router } from 'expo-router';
import { uploadCommonImage } from '@/frame/api/uploads';
import { apiRequest } from '@/frame/restClient';
import { choosePhoto } from '@/platform/photoLibrary';
import { alerts, answer } from '@/testing/alerts';
import { openApp, pass, press, pull, reportNetwork } from '@/testing/openApp';
import { refusal, requests, respond } from '@/testing/server';
import { PhotoField } from './PhotoField';
import { RecordScreen } from './RecordScreen';
import { SentFields } from './SentFields';
import { SubmitBar } from './SubmitBar';
import { TextField } from './TextField';
import { useForm } from './useForm';
import { usePhotoUpload } from './usePhotoUpload';
import { useRecordToChange } from './useRecordToChange';

jest.mock('@/platform/photoLibrary');

type Parcel = { weight?: string };
const parcel = queryOptions({ queryKey: ['orders', 'parcel'], queryFn: () => apiRequest<Parcel>('/parcel') });

let opensOffline: boolean;

/** Weighs a parcel and takes photos of it; one stays here for the next weight. */
function ParcelForm() {
  const {
    screen: page,
    latest,
    readAt,
  } = useRecordToChange({
    id: 1,
    read: parcel,
    writes: ['parcel'],
    opensOffline,
    rights: [],
    texts: { noRight: 'common.emptyTitle', noRecord: 'common.emptyTitle' },
    page: '/settings',
    list: '/settings',
  });
  const photos = usePhotoUpload({
    upload: uploadCommonImage,
    quality: 1,
    texts: { chooseFailed: 'No photo', uploadFailed: 'Not uploaded' },
    onUploaded: ({ url }) => form.change(({ urls }) => ({ urls: [...urls, url] })),
  });
  const form = useForm({
    filled: { weight: latest?.weight ?? '', urls: [] as string[] },
    readAt,
    lateCheck: ({ weight }) => (weight ? undefined : { title: 'Weigh it first' }),
    question: { title: 'Save the weight?', confirmLabel: 'Save' },
    body: ({ weight, urls }) => ({ weight, urls, waiting: photos.waiting.map(({ file }) => file) }),
    name: ['parcel'],
    about: ['Weigh'],
    run: async ({ weight, urls, waiting }) => {
      const added = await Promise.all(waiting.map((file) => file()));
      return apiRequest('/parcel/weight', { body: { weight, urls: [...urls, ...added.map(({ url }) => url)] } });
    },
    refresh: [parcel.queryKey],
  });
  return (
    <RecordScreen
      title="Parcel"
      {...page}
      notFound="None"
      footer={() => <SubmitBar form={form} label="Save weight" failure="Not saved" />}
    >
      {() => (
        <SentFields sent={form.sent}>
          <TextField {...form.field('weight')} label="Weight" />
          <PhotoField
            label="Photo"
            several
            photos={form.values.urls}
            upload={photos}
            onRemove={(index) => form.change(({ urls }) => ({ urls: urls.filter((_, other) => other !== index) }))}
            chooseLabel="Add"
            removeLabel="Remove"
          />
        </SentFields>
      )}
    </RecordScreen>
  );
}

const weigh = async (weight: string) => {
  await userEvent.clear(screen.getByLabelText('Weight'));
  if (weight) await userEvent.type(screen.getByLabelText('Weight'), weight);
};
const saves = () => requests('/parcel/weight').map(({ body }) => body);

const open = () => openApp('/order/1', {}, { '(app)/order/[id]': ParcelForm });
beforeEach(() => {
  opensOffline = false;
  respond('/parcel', { weight: '2' });
  respond('/parcel/weight', null);
});

it('has no save before the record is there, and keeps what is typed when that fails later', async () => {
  respond('/parcel', refusal(500, 'Busy'));
  await open();
  await pass(2000);
  expect(screen.getByText('Busy')).toBeVisible();
  expect(screen.queryByRole('button', { name: 'Save weight' })).toBeNull();

  respond('/parcel', { weight: '2' });
  await press('Retry');
  await weigh('3');
  respond('/parcel', refusal(500, 'Busy'));
  await pull();
  expect(screen.getByLabelText('Weight')).toHaveDisplayValue('3');
  expect(screen.getByRole('button', { name: 'Save weight' })).toBeEnabled();
});

it.each([
  ['what a colleague has saved a moment ago', false, true, '5'],
  ['nothing without a network, where it would write an old copy back', false, false, undefined],
  ['the copy, where it sends only what is typed', true, false, '2'],
])('is filled with %s', async (_, opens, online, weight) => {
  await open();
  await pass(1000);
  await press('Back');
  opensOffline = opens;
  respond('/parcel', { weight: '5' });
  if (!online) await reportNetwork({ isConnected: false });
  act(() => router.push('/order/1'));
  await pass(100);
  expect(screen.queryByLabelText('Weight')?.props.value).toBe(weight);
  if (online) return;
  respond('/auth/captcha/public-key', {});
  await press('Check again');
  expect(screen.getByLabelText('Weight')).toHaveDisplayValue('5');
});

it('tells after the question what a late rule finds, beside the button', async () => {
  await open();
  await weigh('');
  await press('Save weight');
  await answer('Save');
  expect(screen.getByRole('alert')).toHaveTextContent('Weigh it first');
  expect(saves()).toEqual([]);
});

it('asks once for two fast taps, and anew once that is answered', async () => {
  await open();
  respond('/parcel/weight', refusal(1400, 'The scale is off.'));
  await weigh('3');
  for (const label of ['Cancel', 'Save', 'Save']) {
    await press('Save weight');
    await press('Save weight');
    expect(alerts()).toHaveLength(1);
    await answer(label);
  }
  expect(screen.getByRole('alert')).toHaveTextContent('The scale is off.');
  expect(saves()).toHaveLength(2);
});

it('stays after a save, and doesn’t write back the old record that it couldn’t read anew', async () => {
  await open();
  respond('/parcel/weight', () => respond('/parcel', refusal(500, 'Busy')));
  await weigh('3');
  await press('Save weight');
  await answer('Save');
  await pass(10_000);
  expect(screen.getByLabelText('Weight')).toHaveDisplayValue('3');
  await press('Save weight');
  await answer('Save');
  expect(saves()).toEqual([
    { weight: '3', urls: [] },
    { weight: '3', urls: [] },
  ]);

  await pass(10_000);
  await press('Back');
  expect(alerts()).toEqual([]);
});

it('sends the photos that still wait for the network, but for the one taken out, and keeps them when refused', async () => {
  let uploads = 0;
  respond('/parcel/weight', refusal(1400, 'The scale is off.'));
  respond('/business-upload/common-image', () => ({ url: `photo ${++uploads}` }));
  await open();
  const add = async (fileName: string) => {
    const photo = { uri: `file:///${fileName}`, fileName } as ImagePickerAsset;
    jest.mocked(choosePhoto).mockResolvedValue({ outcome: 'chosen', photo });
    await press('Add');
  };
  await add('a.png');
  act(() => onlineManager.setOnline(false));
  for (const name of ['b.png', 'c.png', 'd.png']) await add(name);
  await press('Remove', { index: 2 });
  await press('Save weight');
  await answer('Save');
  expect(saves()).toEqual([]);

  act(() => onlineManager.setOnline(true));
  await pass(500);
  await press('Save weight');
  await answer('Save');
  const sent = { weight: '2', urls: ['photo 1', 'photo 2', 'photo 4'] };
  expect(saves()).toEqual([sent, sent]);
});

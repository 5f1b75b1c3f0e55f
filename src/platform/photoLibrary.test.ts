import * as picker from 'expo-image-picker';
import { Platform } from 'react-native';
import { fileSize } from './fileSize';
import { choosePhoto } from './photoLibrary';

jest.mock('expo-image-picker');
jest.mock('./fileSize');

const photo: picker.ImagePickerAsset = {
  uri: 'file:///photo.jpeg',
  type: 'image',
  width: 4000,
  height: 3000,
  fileSize: 14_000_000,
};
const pick = (chosen: Partial<picker.ImagePickerAsset>) =>
  jest.mocked(picker.launchImageLibraryAsync).mockResolvedValue({ canceled: false, assets: [{ ...photo, ...chosen }] });

beforeEach(() => void pick({}));
afterEach(() => jest.restoreAllMocks());

it.each([
  ['of the file that the phone has made for the server', 4_000_000, 4_000_000],
  ['that a browser tells', null, 14_000_000],
])('a photo has the size %s', async (_, measured, expected) => {
  jest.mocked(fileSize).mockReturnValue(measured);
  expect(await choosePhoto({}, false)).toMatchObject({ outcome: 'chosen', photo: { fileSize: expected } });
});

it.each([
  ['android', 'image/webp', 'image/jpeg'],
  ['android', 'image/png', 'image/png'],
  ['ios', 'image/webp', 'image/webp'],
] as const)('on %s a photo in %s goes out as %s, as the phone has made it', async (system, before, sent) => {
  jest.replaceProperty(Platform, 'OS', system);
  pick({ mimeType: before });
  expect(await choosePhoto({}, false)).toMatchObject({ photo: { mimeType: sent } });
});

it('a browser’s file that is no picture is left to the upload to refuse', async () => {
  jest.replaceProperty(Platform, 'OS', 'web');
  jest.mocked(picker.launchImageLibraryAsync).mockRejectedValue(new Error('Unsupported file type: application/pdf.'));
  expect(await choosePhoto({}, false)).toMatchObject({ photo: { mimeType: 'application/octet-stream' } });
});

it.each([
  ['still has to answer and refuses', true, 'refused'],
  ['has refused access for good', false, 'chosen'],
])('who %s: %s, %s', async (_, canAskAgain, outcome) => {
  const permission = { granted: false, canAskAgain } as picker.MediaLibraryPermissionResponse;
  jest.mocked(picker.getMediaLibraryPermissionsAsync).mockResolvedValue(permission);
  jest.mocked(picker.requestMediaLibraryPermissionsAsync).mockResolvedValue(permission);
  expect(await choosePhoto({})).toMatchObject({ outcome });
});

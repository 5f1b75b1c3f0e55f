import { launchImageLibraryAsync, type ImagePickerAsset } from 'expo-image-picker';
import { fileSize } from './fileSize';
import { choosePhoto } from './photoLibrary';

jest.mock('expo-image-picker');
jest.mock('./fileSize');

it.each([
  ['of the file that the phone has made for the server', 4_000_000, 4_000_000],
  ['that a browser tells', null, 14_000_000],
])('a photo has the size %s', async (_, measured, expected) => {
  const photo: ImagePickerAsset = { uri: 'file:///photo.jpeg', width: 4000, height: 3000, fileSize: 14_000_000 };
  jest.mocked(launchImageLibraryAsync).mockResolvedValue({ canceled: false, assets: [photo] });
  jest.mocked(fileSize).mockReturnValue(measured);
  expect(await choosePhoto({}, false)).toMatchObject({ outcome: 'chosen', photo: { fileSize: expected } });
});

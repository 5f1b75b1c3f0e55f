import * as picker from 'expo-image-picker';
import { Platform } from 'react-native';
import { permissionOf } from './access';
import { fileSize } from './fileSize';

export type PhotoChoice =
  { outcome: 'refused' | 'cancelled' | 'nothing' } | { outcome: 'chosen'; photo: picker.ImagePickerAsset };

/**
 * Lets the person pick one photo. Where it `asks` for access first, `refused` is their answer to the system's question.
 */
export async function choosePhoto(options: picker.ImagePickerOptions, asks = true): Promise<PhotoChoice> {
  if (asks && !(await mayChoose())) return { outcome: 'refused' };
  const result = await picker
    .launchImageLibraryAsync({
      ...options,
      mediaTypes: ['images'],
      // An iPhone keeps photos in a format that few others can show, and hands them out as they are unless told otherwise.
      preferredAssetRepresentationMode: picker.UIImagePickerPreferredAssetRepresentationMode.Compatible,
    })
    .catch(unknownFile);
  if (result.canceled) return { outcome: 'cancelled' };
  const photo = result.assets[0];
  return photo ? { outcome: 'chosen', photo: asMade(photo) } : { outcome: 'nothing' };
}

/** The system's own picker needs no access: where it isn't asked for any more, the person chooses all the same. */
async function mayChoose(): Promise<boolean> {
  const known = permissionOf(await picker.getMediaLibraryPermissionsAsync());
  return known !== 'refused' || (await picker.requestMediaLibraryPermissionsAsync()).granted;
}

/** A browser fails for a file that is no picture, in English; each upload refuses an unknown type in words of its own. */
function unknownFile(failure: unknown): picker.ImagePickerResult {
  if (Platform.OS !== 'web') throw failure;
  return { canceled: false, assets: [{ uri: '', width: 0, height: 0, mimeType: 'application/octet-stream' }] };
}

/** Android makes a photo smaller, as JPEG unless it is a PNG, but tells type and size of what it was before. */
function asMade(photo: picker.ImagePickerAsset): picker.ImagePickerAsset {
  const isNowJpeg = Platform.OS === 'android' && photo.type === 'image' && photo.mimeType !== 'image/png';
  return {
    ...photo,
    mimeType: isNowJpeg ? 'image/jpeg' : photo.mimeType,
    fileSize: fileSize(photo.uri) ?? photo.fileSize,
  };
}

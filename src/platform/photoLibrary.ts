import * as picker from 'expo-image-picker';
import { fileSize } from './fileSize';

export type PhotoChoice =
  { outcome: 'refused' | 'cancelled' | 'nothing' } | { outcome: 'chosen'; photo: picker.ImagePickerAsset };

/**
 * Lets the person pick one photo. Where it `asks` for access first, `refused` is their answer to the system's question.
 */
export async function choosePhoto(options: picker.ImagePickerOptions, asks = true): Promise<PhotoChoice> {
  if (asks && !(await picker.requestMediaLibraryPermissionsAsync(false)).granted) return { outcome: 'refused' };
  const result = await picker.launchImageLibraryAsync({
    ...options,
    mediaTypes: ['images'],
    // An iPhone keeps photos in a format that few others can show, and hands them out as they are unless told otherwise.
    preferredAssetRepresentationMode: picker.UIImagePickerPreferredAssetRepresentationMode.Compatible,
  });
  if (result.canceled) return { outcome: 'cancelled' };
  const photo = result.assets[0];
  if (!photo) return { outcome: 'nothing' };
  // Android tells how large the photo was before it made it smaller, which may be more than the server takes.
  return { outcome: 'chosen', photo: { ...photo, fileSize: fileSize(photo.uri) ?? photo.fileSize } };
}

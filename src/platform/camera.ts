import { Camera } from 'expo-camera';

/**
 * Whether the camera may be used; asks the person where nobody has asked yet. Fails in a browser that has to load its
 * reader of codes and can't.
 */
export async function askForCamera(): Promise<boolean> {
  const { granted } = await Camera.requestCameraPermissionsAsync();
  return granted;
}

import { Camera } from 'expo-camera';

/** Whether the camera may be used; asks the person where nobody has asked yet. */
export async function askForCamera(): Promise<boolean> {
  const { granted } = await Camera.requestCameraPermissionsAsync();
  return granted;
}

import { Camera } from 'expo-camera';
import { permissionOf, type Permission } from './access';

/** Whether the camera may be used; asks the person where nobody has asked yet. */
export async function askForCamera(): Promise<Permission> {
  return permissionOf(await Camera.requestCameraPermissionsAsync());
}

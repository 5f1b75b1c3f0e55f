import { permissionOf, type Permission } from './access';

/** Speed in metres per second, accuracy in metres, `time` in milliseconds: the moment at which the device was there. */
export type DevicePosition = {
  latitude: number;
  longitude: number;
  accuracy: number | null;
  speed: number | null;
  time: number;
};

export type PositionReply =
  { outcome: Exclude<Permission, 'granted'> } | { outcome: 'found'; position: DevicePosition };

/**
 * Where the device is now, to within a hundred metres. `precise` asks the satellites, which takes longer indoors and costs
 * battery. Fails where nothing is known.
 */
export async function currentPosition({ precise = false } = {}): Promise<PositionReply> {
  const location = await import('expo-location');
  const permission = permissionOf(await location.requestForegroundPermissionsAsync());
  if (permission !== 'granted') return { outcome: permission };
  const accuracy = precise ? location.Accuracy.High : location.Accuracy.Balanced;
  const { coords, timestamp } = await location.getCurrentPositionAsync({ accuracy });
  const { latitude, longitude, speed } = coords;
  return { outcome: 'found', position: { latitude, longitude, accuracy: coords.accuracy, speed, time: timestamp } };
}

/** Speed in metres per second, accuracy in metres, `time` in milliseconds: the moment at which the device was there. */
export type DevicePosition = {
  latitude: number;
  longitude: number;
  accuracy: number | null;
  speed: number | null;
  time: number;
};

export type PositionReply = { outcome: 'refused' } | { outcome: 'found'; position: DevicePosition };

/** Where the device is now; `refused` is the person's answer to the system's question. Fails where nothing is known. */
export async function currentPosition(): Promise<PositionReply> {
  const location = await import('expo-location');
  const permission = await location.requestForegroundPermissionsAsync();
  if (!permission.granted) return { outcome: 'refused' };
  const { coords, timestamp } = await location.getCurrentPositionAsync({ accuracy: location.Accuracy.High });
  const { latitude, longitude, accuracy, speed } = coords;
  return { outcome: 'found', position: { latitude, longitude, accuracy, speed, time: timestamp } };
}

import type { PositionReply } from './position';

export function currentPosition({ precise = false } = {}): Promise<PositionReply> {
  return new Promise((resolve, reject) => {
    navigator.geolocation.getCurrentPosition(
      ({ coords: { latitude, longitude, accuracy, speed }, timestamp }) =>
        resolve({ outcome: 'found', position: { latitude, longitude, accuracy, speed, time: timestamp } }),
      // The browser's own words are English and for developers: the screens have better ones for an empty message.
      (error) => (error.code === error.PERMISSION_DENIED ? resolve({ outcome: 'refused' }) : reject(new Error())),
      { enableHighAccuracy: precise },
    );
  });
}

import type { Permission } from './access';

export async function askForCamera(): Promise<Permission> {
  try {
    closeCamera(await openCamera());
    return 'granted';
  } catch {
    // Refused, without a camera, or a plain http address, which gets none.
    return 'refused';
  }
}

/** The back camera where there are two. */
export const openCamera = () => navigator.mediaDevices.getUserMedia({ video: { facingMode: 'environment' } });

export function closeCamera(stream: MediaStream): void {
  for (const track of stream.getTracks()) track.stop();
}

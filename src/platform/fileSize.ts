import { File as DeviceFile } from 'expo-file-system';

/** How many bytes a file on the device has now. */
export const fileSize = (uri: string): number | null => new DeviceFile(uri).size;

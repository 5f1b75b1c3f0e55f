import { File as DeviceFile } from 'expo-file-system';

export type PickedFile = { uri: string; file?: File | null; name: string; type: string };

/** The phone's form takes what can give its bytes; an address alone it refuses. */
export function appendFile(form: FormData, field: string, { uri, name, type }: PickedFile): void {
  const part = { uri, name, type, bytes: () => new DeviceFile(uri).bytes() };
  form.append(field, part as unknown as Blob);
}

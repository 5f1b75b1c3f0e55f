import type { PickedFile } from './appendFile';

/** The browser's form takes the file itself; an address would be sent as a text. */
export function appendFile(form: FormData, field: string, { file, name, type }: PickedFile): void {
  if (!file) throw new TypeError('The browser has picked no file.');
  form.append(field, new File([file], name, { type }));
}

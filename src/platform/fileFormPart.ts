export type PickedFile = { uri: string; file?: File | null; name: string; type: string };

/** The phone's form takes a file by its address. */
export function fileFormPart(form: FormData, field: string, { uri, name, type }: PickedFile): void {
  form.append(field, { uri, name, type } as unknown as Blob);
}

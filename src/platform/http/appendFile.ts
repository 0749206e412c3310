import type { UploadedFile } from './types';

/** The phone itself reads the file while sending the form. */
export async function appendFile(form: FormData, { field, uri, name, type }: UploadedFile) {
  form.append(field, { uri, name, type } as unknown as Blob);
}

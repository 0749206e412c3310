/*
 * Reads the content first, since a browser's form takes no file by its address.
 */
import { blobAt } from '../files/blobs';
import type { UploadedFile } from './types';

export async function appendFile(form: FormData, { field, uri, name, type }: UploadedFile) {
  const content = await blobAt(uri);
  // Wrapped again so that the part carries the given type.
  form.append(field, new Blob([content], { type }), name);
}

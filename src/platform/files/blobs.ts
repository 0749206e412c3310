/** A browser's documents folder: files by path, until the page is left. */
const blobs = new Map<string, Blob>();

const pathOf = (uri: string) => uri.replace('file://', '');

export const keepBlob = (uri: string, blob: Blob) => void blobs.set(pathOf(uri), blob);
export const keptBlob = (uri: string) => blobs.get(pathOf(uri));
export const dropBlob = (uri: string) => void blobs.delete(pathOf(uri));

/** What stands at a local address: a file of the documents folder, or a picture the member has just chosen. */
export async function blobAt(uri: string): Promise<Blob> {
  const kept = keptBlob(uri);
  if (kept) return kept;
  if (!/^(blob|data):/.test(uri)) throw new Error(`There is no file ${uri}`);
  return (await fetch(uri)).blob();
}

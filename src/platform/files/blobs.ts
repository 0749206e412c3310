/** A browser's documents folder: files by path, until the page is closed. */
const blobs = new Map<string, Blob>();
const addresses = new Map<string, string>();

const pathOf = (uri: string) => uri.replace('file://', '');

export function keepBlob(uri: string, blob: Blob): void {
  dropBlob(uri);
  blobs.set(pathOf(uri), blob);
}

export const keptBlob = (uri: string) => blobs.get(pathOf(uri));

export function dropBlob(uri: string): void {
  const path = pathOf(uri);
  const address = addresses.get(path);
  if (address) URL.revokeObjectURL(address);
  addresses.delete(path);
  blobs.delete(path);
}

/** The address for showing the file. The browser keeps the file while it has one. */
export function addressOf(uri: string): string {
  const path = pathOf(uri);
  const address = addresses.get(path) ?? URL.createObjectURL(keptBlob(path) ?? new Blob());
  addresses.set(path, address);
  return address;
}

/** The content at a local address: a file of the documents folder, or a picture that was just chosen. */
export async function blobAt(uri: string): Promise<Blob> {
  const kept = keptBlob(uri);
  if (kept) return kept;
  if (!/^(blob|data):/.test(uri)) throw new Error(`There is no file ${uri}`);
  return (await fetch(uri)).blob();
}

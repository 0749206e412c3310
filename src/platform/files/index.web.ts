import { blobAt, dropBlob, keepBlob, keptBlob } from './blobs';

export const documentsPath = () => '/documents';

export const readBytes = async (path: string) =>
  new Uint8Array(await (await blobAt(path)).arrayBuffer());

export const keepsFiles: boolean = false;

export const readText = async (path: string) => (await blobAt(path)).text();

export const hasFile = async (path: string) => Boolean(keptBlob(path));

export async function moveFile(from: string, to: string) {
  keepBlob(to, await blobAt(from));
  dropBlob(from);
}

const addresses = new WeakMap<Blob, string>();

/** The page keeps the file anyway, and every address as well: each file has one. */
export function addressOf(path: string): string {
  const blob = keptBlob(path) ?? new Blob();
  const address = addresses.get(blob) ?? URL.createObjectURL(blob);
  addresses.set(blob, address);
  return address;
}

export const removeFile = async (path: string) => dropBlob(path);

export async function download(url: string, path: string) {
  const response = await fetch(url);
  const blob = await response.blob();
  if (!response.ok || blob.size === 0) throw new Error(`Nothing came from ${url}`);
  keepBlob(path, blob);
}

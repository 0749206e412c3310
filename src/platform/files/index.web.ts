import { blobAt, dropBlob, keepBlob, keptBlob } from './blobs';

export { addressOf } from './blobs';

export const documentsPath = () => '/documents';

export const readBytes = async (path: string) =>
  new Uint8Array(await (await blobAt(path)).arrayBuffer());

export const keepsFiles: boolean = false;

export const readText = async (path: string) => (await blobAt(path)).text();

/** Files that are still there when the page is opened again. Pages without encryption have no such place. */
const shelf = () => globalThis.caches?.open('files');

export async function keepFile(from: string, to: string) {
  const blob = await blobAt(from);
  keepBlob(to, blob);
  await (await shelf())?.put(to, new Response(blob));
}

/** Takes a file that an earlier run has kept from the shelf. */
export async function hasFile(path: string) {
  const kept = !keptBlob(path) && (await (await shelf())?.match(path));
  if (kept) keepBlob(path, await kept.blob());
  return Boolean(keptBlob(path));
}

export async function moveFile(from: string, to: string) {
  keepBlob(to, await blobAt(from));
  dropBlob(from);
}

export async function removeFile(path: string) {
  dropBlob(path);
  await (await shelf())?.delete(path);
}

export async function download(url: string, path: string) {
  const response = await fetch(url);
  const blob = await response.blob();
  if (!response.ok || blob.size === 0) throw new Error(`Nothing came from ${url}`);
  keepBlob(path, blob);
}

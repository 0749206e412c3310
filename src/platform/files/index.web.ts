import { blobAt, dropBlob, keepBlob, keptBlob } from './blobs';

export { addressOf } from './blobs';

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

export const removeFile = async (path: string) => dropBlob(path);

export async function download(url: string, path: string) {
  const response = await fetch(url);
  const blob = await response.blob();
  if (!response.ok || blob.size === 0) throw new Error(`Nothing came from ${url}`);
  keepBlob(path, blob);
}

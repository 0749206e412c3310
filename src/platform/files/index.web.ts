import { blobAt, dropBlob, keepBlob } from './blobs';

export const documentsPath = () => '/documents';

export const readBytes = async (path: string) =>
  new Uint8Array(await (await blobAt(path)).arrayBuffer());

export const removeFile = async (path: string) => dropBlob(path);

export async function download(url: string, path: string) {
  const response = await fetch(url);
  const blob = await response.blob();
  if (!response.ok || blob.size === 0) throw new Error(`Nothing came from ${url}`);
  keepBlob(path, blob);
}

import { blobAt, dropBlob, keepBlob, keptBlob } from './blobs';

export const documentsPath = () => '/documents';

export const fileExists = async (path: string) => keptBlob(path) !== undefined;

export const readFile = async (path: string) => (await blobAt(path)).text();
export const readBytes = async (path: string) =>
  new Uint8Array(await (await blobAt(path)).arrayBuffer());

export const removeFile = async (path: string) => dropBlob(path);

export async function download(url: string, path: string) {
  const response = await fetch(url);
  const blob = await response.blob();
  if (!response.ok || blob.size === 0) throw new Error(`Nothing came from ${url}`);
  keepBlob(path, blob);
}

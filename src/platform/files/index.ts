import { File, Paths } from 'expo-file-system';

/** The folder for recordings and downloads, without scheme and trailing slash. */
export const documentsPath = () =>
  decodeURI(Paths.document.uri).replace('file://', '').replace(/\/$/, '');

const fileAt = (path: string) => new File(path.startsWith('file:') ? path : `file://${path}`);

export const readBytes = (path: string): Promise<Uint8Array<ArrayBuffer>> => fileAt(path).bytes();

/** Files survive a restart of the app. */
export const keepsFiles: boolean = true;

export const readText = (path: string): Promise<string> => fileAt(path).text();

export const hasFile = async (path: string): Promise<boolean> => fileAt(path).exists;

/** Replaces an existing file. */
export async function moveFile(from: string, to: string) {
  await removeFile(to);
  await fileAt(from).move(fileAt(to));
}

/** Keeps the file there also for the next runs of the app. It may stand there already. */
export async function keepFile(from: string, to: string) {
  if (from !== to) await fileAt(from).copy(fileAt(to), { overwrite: true });
}

/** The address for showing the file. */
export const addressOf = (path: string): string => fileAt(path).uri;

export async function removeFile(path: string) {
  const file = fileAt(path);
  if (file.exists) file.delete();
}

/** Downloads into the file. An empty answer counts as a failure. */
export async function download(url: string, path: string) {
  const file = await File.downloadFileAsync(url, fileAt(path), { idempotent: true });
  if (file.size) return;
  file.delete();
  throw new Error(`Nothing came from ${url}`);
}

import { documentsPath, download as downloadFile } from '../files';

/** A page always runs what the server has. It only remembers what it would run as a phone. */
const VERSION_KEY = 'SCRIPT_BUNDLE_VERSION';

export const runningVersion = async (): Promise<number> =>
  Number(localStorage.getItem(VERSION_KEY));

export async function download(url: string): Promise<string> {
  const file = `${documentsPath()}/bundle.js`;
  await downloadFile(url, file);
  return file;
}

export const install = async (_file: string, version: number): Promise<void> =>
  localStorage.setItem(VERSION_KEY, String(version));

export const restart = async (): Promise<void> => location.reload();

import { documentsPath, download as downloadFile, readFile } from '../files';

/** A page always runs what the server has. It only remembers what it would run as a phone. */
const VERSION_KEY = 'SCRIPT_BUNDLE_VERSION';

export const runningVersion = async (): Promise<number> =>
  Number(localStorage.getItem(VERSION_KEY));

export async function download(url: string): Promise<string> {
  const file = `${documentsPath()}/bundle.js`;
  await downloadFile(url, file);
  return file;
}

export async function install(file: string, version: number): Promise<void> {
  const script = await readFile(file);
  if (script.trimStart().startsWith('<')) throw new Error('The file is a page, no script bundle');
  localStorage.setItem(VERSION_KEY, String(version));
}

export const restart = async (): Promise<void> => location.reload();

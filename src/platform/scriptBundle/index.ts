import { reloadAppAsync } from 'expo';
import { documentsPath, download as downloadFile } from '../files';
import { nativeModule } from '../native';

interface Updater {
  runningVersion(): Promise<number>;
  install(file: string, version: number): Promise<void>;
}

const updater = nativeModule<Updater>('BundleModulesManager');

/** The version of the app's scripts; 0 for those that came with the app itself. */
export const runningVersion = async (): Promise<number> => updater.runningVersion?.() ?? 0;

/** Completes with the path of the downloaded bundle. */
export async function download(url: string): Promise<string> {
  const file = `${documentsPath()}/bundle.js`;
  await downloadFile(url, file);
  return file;
}

/** The bundle runs from the next start on. Its origin must have been checked before. */
export async function install(file: string, version: number): Promise<void> {
  if (!updater.install) throw new Error('This build cannot replace its scripts');
  await updater.install(file, version);
}

export const restart = (): Promise<void> => reloadAppAsync();

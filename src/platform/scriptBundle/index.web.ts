import { documentsPath, download } from '../files';
import type { ScriptBundle } from './types';

const VERSION_KEY = 'SCRIPT_BUNDLE_VERSION';

/** Pages always run the server's scripts. This only stores the version that a phone would run. */
export const scriptBundle: ScriptBundle | undefined = {
  runningVersion: async () => Number(localStorage.getItem(VERSION_KEY)),
  async download(url) {
    const file = `${documentsPath()}/bundle.js`;
    await download(url, file);
    return file;
  },
  install: async (_file, version) => localStorage.setItem(VERSION_KEY, String(version)),
  restart: async () => location.reload(),
};

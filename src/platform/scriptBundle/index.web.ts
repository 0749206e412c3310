import { documentsPath, download } from '../files';
import type { ScriptBundle } from './types';

const VERSION_KEY = 'SCRIPT_BUNDLE_VERSION';

/** A page always runs what the server has. It only remembers what it would run as a phone. */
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

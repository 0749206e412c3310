import { useEffect } from 'react';
import { rejectAfter } from '@/api/rejectAfter';
import { createStore } from '@/core/createStore';
import {
  addressOf,
  documentsPath,
  download,
  hasFile,
  moveFile,
  removeFile,
} from '@/platform/files';
import { localName } from './state/localName';

const AT_ONCE = 4;
/** The longest time that one file may block others. */
const SECONDS = 60;

interface Wish {
  file: Promise<string>;
  begin: () => void;
}

/** The local address of each file, by its web address. */
const here = createStore<Readonly<Record<string, string>>>({});
const wishes = new Map<string, Wish>();
let line: string[] = [];
let coming = 0;
let attempts = 0;

const pathOf = (url: string) => `${documentsPath()}/${localName(url)}`;

async function bring(url: string): Promise<string> {
  const path = pathOf(url);
  if (!(await hasFile(path).catch(() => false))) {
    // Renamed only when complete. Each attempt has its own file, in case an earlier one still writes.
    attempts += 1;
    const part = `${path}.${attempts}.part`;
    const transfer = download(url, part);
    try {
      await rejectAfter(SECONDS, transfer);
    } catch (error) {
      transfer.finally(() => removeFile(part)).catch(() => {});
      throw error;
    }
    await moveFile(part, path);
  }
  const address = addressOf(path);
  here.set({ ...here.get(), [url]: address });
  return address;
}

function advance(): void {
  while (coming < AT_ONCE) {
    const url = line.shift();
    if (url === undefined) return;
    coming += 1;
    wishes.get(url)?.begin();
  }
}

function wishFor(url: string): void {
  let begin = () => {};
  const file = new Promise<void>((resolve) => {
    begin = resolve;
  }).then(() => bring(url));
  const end = () => {
    coming -= 1;
    wishes.delete(url);
    advance();
  };
  file.then(end, end);
  wishes.set(url, { file, begin });
  line.push(url);
}

/** Loads these in order, before all earlier requests. */
function ask(urls: readonly string[]): void {
  const missing = [...new Set(urls)].filter((url) => url && !here.get()[url]);
  for (const url of missing) if (!wishes.has(url)) wishFor(url);
  const isAsked = (url: string) => missing.includes(url);
  line = [...missing.filter((url) => line.includes(url)), ...line.filter((url) => !isAsked(url))];
  advance();
}

/**
 * The pictures, animations and sounds of live rooms, stored on the device by their web address. A few load at once; a
 * failed one is retried at the next request.
 */
export const localFiles = {
  /** The local address; missing until the file is loaded. */
  get: (url = ''): string | undefined => here.get()[url],

  /** Rejects when the file can't be loaded. */
  async fetch(url: string): Promise<string> {
    ask([url]);
    const file = here.get()[url] ?? wishes.get(url)?.file;
    if (!file) throw new Error('There is no address');
    return file;
  },

  /** Replaces a file that can't be read, since it was damaged while loading or on the device. */
  async fetchAnew(url: string): Promise<string> {
    const { [url]: _, ...others } = here.get();
    here.set(others);
    await removeFile(pathOf(url));
    return localFiles.fetch(url);
  },

  /** Loads missing files in order. Failures are ignored. */
  prepare: ask,
};

/** The local address for components: requests the file, and redraws when it has loaded. */
export function useLocalFile(url = ''): string | undefined {
  useEffect(() => ask([url]), [url]);
  return here.usePart((files) => files[url]);
}

/** Whether all of them are loaded, for components that can't do without. */
export const useFilesHere = (urls: readonly string[]): boolean =>
  here.usePart((files) => urls.every((url) => files[url]));

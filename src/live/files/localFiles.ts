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
/** Longer than this no file holds up the next one. */
const SECONDS = 60;

interface Wish {
  file: Promise<string>;
  begin: () => void;
}

/** Where each file lies, by the address it has come from. */
const here = createStore<Readonly<Record<string, string>>>({});
const wishes = new Map<string, Wish>();
let line: string[] = [];
let coming = 0;
let attempts = 0;

const pathOf = (url: string) => `${documentsPath()}/${localName(url)}`;

async function bring(url: string): Promise<string> {
  const path = pathOf(url);
  if (!(await hasFile(path).catch(() => false))) {
    // It gets its name when it is whole, and one that was given up doesn't write into its follower.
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

/** Brings them in this order, before all that was asked for earlier. */
function ask(urls: readonly string[]): void {
  const missing = [...new Set(urls)].filter((url) => url && !here.get()[url]);
  for (const url of missing) if (!wishes.has(url)) wishFor(url);
  const isAsked = (url: string) => missing.includes(url);
  line = [...missing.filter((url) => line.includes(url)), ...line.filter((url) => !isAsked(url))];
  advance();
}

/**
 * The pictures, animations and sounds of live rooms, kept on the device by the address they come from. A few come at the
 * same time; one that can't be had is tried again when somebody asks for it again.
 */
export const localFiles = {
  /** Where the file lies, to be shown, played or read; nothing until it is here. */
  get: (url = ''): string | undefined => here.get()[url],

  /** Rejects when the file can't be had. */
  async fetch(url: string): Promise<string> {
    ask([url]);
    const file = here.get()[url] ?? wishes.get(url)?.file;
    if (!file) throw new Error('There is no address');
    return file;
  },

  /** The same for a file that is here and can't be read: it was damaged on its way, or on the device. */
  async fetchAnew(url: string): Promise<string> {
    const { [url]: _, ...others } = here.get();
    here.set(others);
    await removeFile(pathOf(url));
    return localFiles.fetch(url);
  },

  /** Brings what is missing, the first one first. Nobody hears of what can't be had. */
  prepare: ask,
};

/** Where the file lies, for components: it is asked for, and drawn when it has come. */
export function useLocalFile(url = ''): string | undefined {
  useEffect(() => ask([url]), [url]);
  return here.usePart((files) => files[url]);
}

/** Whether all of them are here, for components that can do nothing without them. */
export const useFilesHere = (urls: readonly string[]): boolean =>
  here.usePart((files) => urls.every((url) => files[url]));

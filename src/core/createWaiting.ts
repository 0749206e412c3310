import { documentsPath, removeFile } from '@/platform/files';
import { storage } from '@/platform/storage';
import { setAsyncStorageItem } from './keep';
import { quietly } from './quietly';
import { forgetAtLogout } from './session/forget';

/** Something that the service has not taken yet. It has to consist of what JSON can hold. */
export interface Waiting {
  /** Its idempotency key, or another name that no second one has. */
  readonly key: string;
  /** The names of its files in the documents folder. */
  readonly files?: readonly string[];
}

/** Where a file in the documents folder is now: on an iPhone the folder moves with each new version of the app. */
export const placeOf = (file: string): string => `${documentsPath()}/${file}`;

/**
 * What the member has written or sent, and the service has not taken yet. It is kept on the device, since the system may
 * end the app at any time, and forgotten at logout.
 */
export function createWaiting<T extends Waiting>(storageKey: string) {
  /** The keys of what this run of the app has kept or taken over. */
  const own = new Set<string>();
  let last: Promise<unknown> = Promise.resolve();

  async function read(): Promise<readonly T[]> {
    try {
      const stored: unknown = JSON.parse((await storage.get(storageKey)) ?? '[]');
      return Array.isArray(stored) ? stored : [];
    } catch {
      return [];
    }
  }

  /** One change after the other. Each begins with what is stored: another window may have added to it. */
  function change(to: (rows: readonly T[]) => readonly T[]): Promise<void> {
    const next = last.then(async () => {
      const before = await read();
      const after = to(before);
      const held = new Set(after.flatMap(({ files = [] }) => files));
      await setAsyncStorageItem(storageKey, after);
      for (const file of before.flatMap(({ files = [] }) => files))
        if (!held.has(file)) quietly(() => removeFile(placeOf(file)));
    });
    last = next;
    return next;
  }

  forgetAtLogout(() => {
    own.clear();
    return change(() => []);
  });

  return {
    /** Keeps it, or in its place how it stands now. */
    keep(one: T): Promise<void> {
      own.add(one.key);
      return change((rows) => {
        const isKept = rows.some(({ key }) => key === one.key);
        return isKept ? rows.map((row) => (row.key === one.key ? one : row)) : [...rows, one];
      });
    },

    /** The service has it, or the member has taken it back. Its files go, too. */
    drop: (key: string): Promise<void> => change((rows) => rows.filter((one) => one.key !== key)),

    /** What an earlier run of the app has left, the oldest first. Whoever asks takes it over: the next time it is missing. */
    async left(): Promise<readonly T[]> {
      await last;
      const found = (await read()).filter(({ key }) => !own.has(key));
      for (const { key } of found) own.add(key);
      return found;
    },
  };
}

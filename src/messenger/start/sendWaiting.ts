import { placeOf } from '@/core/createWaiting';
import { hasFile } from '@/platform/files';
import { type WaitingEntry, waitingEntries } from '../chat/waitingEntries';

/** False where there was no room for a copy of its picture. */
async function isWhole({ files = [] }: WaitingEntry): Promise<boolean> {
  const found = await Promise.all(files.map((file) => hasFile(placeOf(file))));
  return found.every(Boolean);
}

/** Sends what still waited in the conversations when the app ended. */
export async function sendWaiting(): Promise<void> {
  const unsent: WaitingEntry[] = [];
  for (const one of await waitingEntries.left())
    if (await isWhole(one)) unsent.push(one);
    else void waitingEntries.drop(one.key);
  if (unsent.length > 0) (await import('../chat/takeUpEntries')).takeUpEntries(unsent);
}

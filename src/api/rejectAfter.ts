import { Unreached } from '@/platform/SpokenError';
import { words } from '@/platform/words';

/** A timeout for anything asynchronous. It isn't cancelled, but its late result is ignored. */
export async function rejectAfter<T>(seconds: number, pending: Promise<T>): Promise<T> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const late = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new Unreached(words.late)), seconds * 1000);
  });
  try {
    return await Promise.race([pending, late]);
  } finally {
    clearTimeout(timer);
  }
}

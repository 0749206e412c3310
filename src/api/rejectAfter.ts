import { Unreached } from '@/platform/SpokenError';
import { words } from '@/platform/words';

/** The request's outcome, unless it takes too long. The request goes on; nobody hears of its outcome any more. */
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

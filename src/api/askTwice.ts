import { runningTime } from '@/platform/runningTime';
import { isRefusal } from './ServerError';

const PATIENCE_MS = 10_000;

/**
 * For what the service does once, however often it is asked: a lost answer is asked for again at once. Whoever has waited
 * long for the first one is told so instead.
 */
export async function askTwice<T>(ask: () => Promise<T>): Promise<T> {
  const began = runningTime();
  try {
    return await ask();
  } catch (error) {
    if (isRefusal(error) || runningTime() - began > PATIENCE_MS) throw error;
    return ask();
  }
}

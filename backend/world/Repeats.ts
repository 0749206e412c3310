import { DAY } from '@/core/time/units';
import type { Clock } from './Clock';

/** What was asked for with a key is done once: whoever asks again, because no answer came, gets the one of then. */
export class Repeats {
  private readonly answers = new Map<string, Promise<unknown>>();

  constructor(private readonly clock: Clock) {}

  once(key: string, handle: () => unknown): Promise<unknown> {
    const known = this.answers.get(key);
    if (known) return known;
    const answer = (async () => handle())();
    this.answers.set(key, answer);
    const forget = () => void this.answers.delete(key);
    // Of what was refused, nothing is done yet.
    answer.catch(forget);
    this.clock.after(DAY, forget);
    return answer;
  }
}

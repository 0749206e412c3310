import { MINUTE } from '@/core/time/units';
import type { Clock } from './Clock';
import { keepNewest } from './keepNewest';
import { Refusal } from './Refusal';

/** How long a wrong guess counts. */
const MEMORY_MS = 10 * MINUTE;
/** The most wrong guesses for one account, and for all: a school or a café has one address for everybody. */
const ABOUT_ONE = 10;
const ABOUT_ALL = 200;

/** Who guesses: a device, and its place in the network. */
export interface Guesser {
  readonly from?: string;
  readonly device?: string;
}

/** How many devices are remembered with their accounts. */
const MOST_KNOWN = 100_000;

/** Slows down guessing of passwords and codes. It counts by network address, so that nobody locks out a member. */
export class Guesses {
  private readonly wrong = new Map<string, number>();
  /** Devices that were right about an account before. What others at their address do is not held against them. */
  private readonly known = new Set<string>();

  constructor(
    private readonly clock: Clock,
    private readonly aboutAll = ABOUT_ALL,
  ) {}

  /** Answers whether a guess is right. After too many wrong ones it refuses. */
  judge({ from = '', device }: Guesser, account: string, isRight: boolean): boolean {
    const pair = `${device} ${account}`;
    const counts: Record<string, number> = this.known.has(pair)
      ? { [pair]: ABOUT_ONE }
      : { [`${from} ${account}`]: ABOUT_ONE, [from]: this.aboutAll };
    for (const [key, most] of Object.entries(counts))
      if ((this.wrong.get(key) ?? 0) >= most)
        throw new Refusal({
          en: 'There were too many tries. Please wait a few minutes.',
          zh: '嘗試次數過多，請過幾分鐘再試。',
          ko: '시도 횟수가 너무 많아요. 몇 분 뒤에 다시 시도해 주세요.',
        });
    if (isRight) this.know({ device }, account);
    else for (const key of Object.keys(counts)) this.remember(key);
    return isRight;
  }

  /** The device has come to the account without a guess, such as one that has registered it. */
  know({ device }: Guesser, account: string): void {
    if (!device) return;
    const pair = `${device} ${account}`;
    this.known.delete(pair);
    keepNewest(this.known.add(pair), MOST_KNOWN);
  }

  private remember(key: string): void {
    this.wrong.set(key, (this.wrong.get(key) ?? 0) + 1);
    this.clock.after(MEMORY_MS, () => {
      const left = (this.wrong.get(key) ?? 0) - 1;
      if (left > 0) this.wrong.set(key, left);
      else this.wrong.delete(key);
    });
  }
}

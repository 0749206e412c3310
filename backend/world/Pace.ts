import { SECOND } from '@/core/time/units';
import { Refusal } from './Refusal';

/** How many things one may ask for at once, and then each second. Gifts and lines in live rooms come fastest. */
const AT_ONCE = 100;
const A_SECOND = 50;

export const tooFast = () =>
  new Refusal({
    en: 'You are too fast. Please wait a moment.',
    zh: '操作太頻繁了，請稍後再試。',
    ko: '요청이 너무 많아요. 잠시 후 다시 시도해 주세요.',
  });

/** Holds back members and connections that are faster than any app: what they send would overload the others. */
export class Pace {
  private readonly latest = new WeakMap<object, { count: number; at: number }>();

  constructor(private readonly now: () => number) {}

  /** Counts one more thing, unless the sender is too fast. */
  keeps(sender: object): boolean {
    const now = this.now();
    const { count, at } = this.latest.get(sender) ?? { count: 0, at: now };
    // The machine's clock may be put back.
    const seconds = Math.max(0, now - at) / SECOND;
    const owed = Math.max(0, count - seconds * A_SECOND);
    if (owed >= AT_ONCE) return false;
    this.latest.set(sender, { count: owed + 1, at: now });
    return true;
  }

  /** The same, with a refusal. */
  check(sender: object): void {
    if (!this.keeps(sender)) throw tooFast();
  }
}

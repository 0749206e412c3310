import { setImmediate } from 'node:timers';
import { tooFast } from '../world/Pace';

/** More than the phones of a whole school ask for at once. */
const MOST_WAITING = 5_000;

/**
 * Does one thing for each sender after the other, so that nobody waits for all that somebody else has asked for. All
 * strangers at an address are one sender.
 */
class Turns {
  /** What begins each sender's requests. */
  private readonly rows = new Map<unknown, (() => void)[]>();

  /** Resolves when it is the sender's turn. */
  async take(sender: unknown): Promise<void> {
    const row = this.rows.get(sender) ?? [];
    if (row.length >= MOST_WAITING) throw tooFast();
    if (this.rows.size === 0) setImmediate(this.next);
    this.rows.set(sender, row);
    return new Promise((begin) => row.push(begin));
  }

  private next = (): void => {
    for (const [sender, row] of this.rows) {
      this.rows.delete(sender);
      row.shift()?.();
      if (row.length > 0) this.rows.set(sender, row);
      break;
    }
    if (this.rows.size > 0) setImmediate(this.next);
  };
}

/** The time that this process has for everybody: for requests, messages to the databases and the beginning of voices. */
export const turns = new Turns();

import { deflateRawSync, inflateRawSync } from 'node:zlib';
import { DAY } from '@/core/time/units';
import type { Clock } from './Clock';
import { Refusal } from './Refusal';

/** So many writes of one session are remembered, and none for longer than a day. */
const MOST = 1_000;
/** Shorter answers take no less room when they are packed. */
const PACKED_LENGTH = 500;

interface Known {
  readonly until: number;
  /** Missing where the request was closed before it came. */
  answer?: Promise<unknown>;
}

/** The writes of one session by their keys, the oldest first. */
type Row = Map<string, Known>;

/**
 * The answers to writes with an idempotency key: each write is carried out once, and its repetition gets the answer of
 * then.
 */
export class Repeats {
  /** By session, the one that has been silent for longest first. */
  private readonly rows = new Map<string, Row>();

  constructor(private readonly clock: Clock) {}

  async once(session: string, key: string, handle: () => unknown): Promise<unknown> {
    const known = this.rows.get(session)?.get(key);
    if (known?.answer) return unpacked(await known.answer);
    if (known) throw new Refusal('This was taken back.');
    const answer = (async () => handle())();
    this.remember(session, key, answer);
    return answer;
  }

  /**
   * Tells what has come of a write: its answer, or nothing. Where nothing has come of it nothing ever will, even if the
   * request is still on its way.
   */
  async close(session: string, key: string): Promise<{ answer?: unknown }> {
    const known = this.rows.get(session)?.get(key);
    try {
      if (known?.answer) return { answer: unpacked(await known.answer) ?? {} };
    } catch {
      // A refused write has changed nothing.
    }
    this.remember(session, key);
    return {};
  }

  private remember(session: string, key: string, answer?: Promise<unknown>): void {
    const now = this.clock.now();
    const known: Known = { until: now + DAY, answer };
    const row: Row = this.rows.get(session) ?? new Map();
    row.delete(key);
    row.set(key, known);
    answer?.then(
      (value) => {
        known.answer = Promise.resolve(packed(value));
      },
      (error) => {
        // After a refusal the same may be asked again. After a fault half of it may be done.
        if (error instanceof Refusal && row.get(key) === known) row.delete(key);
      },
    );
    forgetFirst(row, ({ until }) => row.size > MOST || until <= now);
    this.rows.delete(session);
    this.rows.set(session, row);
    forgetFirst(this.rows, (other) => {
      const newest = [...other.values()].at(-1);
      return !newest || newest.until <= now;
    });
  }
}

function forgetFirst<T>(entries: Map<string, T>, isOver: (entry: T) => boolean): void {
  for (const [name, entry] of entries) {
    if (!isOver(entry)) return;
    entries.delete(name);
  }
}

class Packed {
  constructor(readonly bytes: Buffer) {}
}

/** An answer as it is now: the records in it go on changing, and many are long. */
function packed(answer: unknown): unknown {
  if (answer === undefined || Object(answer).constructor !== Object) return answer;
  const text = JSON.stringify(answer);
  return text.length < PACKED_LENGTH ? JSON.parse(text) : new Packed(deflateRawSync(text));
}

const unpacked = (answer: unknown): unknown =>
  answer instanceof Packed ? JSON.parse(inflateRawSync(answer.bytes).toString()) : answer;

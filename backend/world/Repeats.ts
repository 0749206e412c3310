import { deflateRawSync, inflateRawSync } from 'node:zlib';
import { DAY } from '@/core/time/units';
import { allowed } from './allowed';
import type { Clock } from './Clock';
import { Refusal } from './Refusal';
import { unreadable } from './refusals';

/** How many writes of one sender are remembered, and none for longer than a day. */
const MOST = 1_000;
/** Shorter answers take no less room when they are packed. */
const PACKED_LENGTH = 500;

interface Known {
  readonly until: number;
  /** Missing where the request was closed before it came. */
  answer?: Promise<unknown>;
}

/** Somebody who writes. */
export interface Sender {
  readonly name: string;
  /** The network address of a stranger, whose device names itself: one could come under any number of names. */
  readonly from?: string;
}

/** The writes of one sender by their keys, the oldest first. */
interface Row {
  readonly writes: Map<string, Known>;
  /** When the newest of them may be forgotten. */
  until: number;
}

interface Stranger {
  readonly until: number;
  readonly forget: () => void;
}

interface Address {
  readonly writes: Set<Stranger>;
  until: number;
}

/**
 * The answers to writes with an idempotency key: each write is carried out once, and its repetition gets the answer of
 * then.
 */
export class Repeats {
  /** By sender, the one who has been silent for longest first. */
  private readonly rows = new Map<string, Row>();
  /** The writes of all strangers at an address, the oldest first. */
  private readonly strangers = new Map<string, Address>();

  constructor(private readonly clock: Clock) {}

  async once(sender: Sender, key: string, handle: () => unknown): Promise<unknown> {
    const known = this.known(sender, key);
    if (known?.answer) return unpacked(await known.answer);
    if (known) throw unreadable();
    const answer = (async () => handle())();
    this.remember(sender, key, answer);
    return answer;
  }

  /**
   * Tells what has come of a write: its answer, or nothing. Where nothing has come of it nothing ever will, even if the
   * request is still on its way. Of one that broke in the middle nobody can tell.
   */
  async close(sender: Sender, key: string): Promise<{ done?: boolean; answer?: unknown }> {
    const known = this.known(sender, key);
    try {
      if (known?.answer) return { done: true, answer: unpacked(await known.answer) ?? {} };
    } catch (error) {
      // A refused write has changed nothing.
      if (!(error instanceof Refusal)) return {};
    }
    this.remember(sender, key);
    return { done: false };
  }

  forget({ name }: Sender): void {
    this.rows.delete(name);
  }

  private known({ name }: Sender, key: string): Known | undefined {
    if (key.length > allowed.name) throw unreadable();
    return this.rows.get(name)?.writes.get(key);
  }

  private remember({ name, from }: Sender, key: string, answer?: Promise<unknown>): void {
    const now = this.clock.now();
    const until = now + DAY;
    const known: Known = { until, answer };
    const row = this.rows.get(name) ?? { writes: new Map(), until };
    const { writes } = row;
    writes.delete(key);
    writes.set(key, known);
    answer?.then(
      (value) => {
        known.answer = Promise.resolve(packed(value));
      },
      (error) => {
        // After a refusal the same may be asked again. After a fault half of it may be done.
        if (error instanceof Refusal && writes.get(key) === known) writes.delete(key);
      },
    );
    forgetFirst(writes, (one) => writes.size > MOST || one.until <= now);
    this.rows.delete(name);
    this.rows.set(name, Object.assign(row, { until }));
    forgetFirst(this.rows, (one) => one.until <= now);
    if (from === undefined) return;
    const forget = () => {
      if (writes.get(key) === known) writes.delete(key);
      if (writes.size === 0 && this.rows.get(name) === row) this.rows.delete(name);
    };
    this.countStranger(from, { until, forget });
  }

  private countStranger(from: string, write: Stranger): void {
    const now = this.clock.now();
    const { until } = write;
    const address = this.strangers.get(from) ?? { writes: new Set(), until };
    const { writes } = address;
    writes.add(write);
    for (const one of writes) {
      if (writes.size <= allowed.strangersWrites && one.until > now) break;
      writes.delete(one);
      one.forget();
    }
    this.strangers.delete(from);
    this.strangers.set(from, Object.assign(address, { until }));
    forgetFirst(this.strangers, (one) => one.until <= now);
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

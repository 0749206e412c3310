import { entryOf, isSeated, type OnAir } from '../../seats/seating';

/** Who was heard without a place to speak from, and how often that was noticed. */
export type Heard = ReadonlyMap<string, number>;

/** The member's own voice. */
const OWN = '0';

/**
 * Whoever speaks without a seat is reported at once; whoever has asked for one, or has just lost it, when that is noticed
 * a second time. Answers whom to report now, and what to remember.
 */
export function unseated(speakers: Iterable<string>, onAir: OnAir, heard: Heard) {
  const next = new Map(heard);
  const reported: string[] = [];
  for (const id of new Set(speakers)) {
    const entry = entryOf(onAir, id);
    if (id === OWN || isSeated(entry)) continue;
    const times = (next.get(id) ?? 0) + 1;
    next.set(id, times);
    if (!entry || times > 1) reported.push(id);
  }
  return { heard: next, reported };
}

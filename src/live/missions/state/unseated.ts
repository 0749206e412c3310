import { entryOf, isSeated, type OnAir } from '../../seats/seating';

/** How often each member was heard without a seat. */
export type Heard = ReadonlyMap<string, number>;

/** The member's own voice. */
const OWN = '0';

/**
 * Speakers without any entry are reported at once; those who have asked for a seat, or just lost it, at the second
 * time. Returns the ids to report, and the new counts.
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

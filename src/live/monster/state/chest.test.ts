/*
 * Checks which chest a member is shown at a given moment, and that a chest's name tells two
 * openings of one monster apart. Moments are written in seconds and turned into the milliseconds
 * that `chestOf` takes. The waiting limit is 180 seconds, so the chest that opens at 300 shows
 * from 120 on, but not at 119.
 */
import { type Chest, chestOf, nameOf } from './chest';

const at = (seconds: number) => new Date(seconds * 1_000).toISOString();
const chest = (start: number, end: number) => ({ start_at: at(start), end_at: at(end) });
/**
 * Chest 7 has an unreadable start and no end. Both parse to NaN, which fails the comparison with
 * the clock, so it must not show up in any row.
 */
const chests = {
  5: chest(300, 360),
  6: chest(700, 760),
  7: { start_at: 'soon' },
};

it.each<[string, number, string | undefined, string[], string | undefined]>([
  ['too early', 119, undefined, [], undefined],
  ['three minutes before it opens', 120, undefined, [], '5'],
  ['at once after the monster’s death', 10, '5', [], '5'],
  ['until it closes', 359, undefined, [], '5'],
  ['no longer', 360, undefined, [], undefined],
  ['no more to whoever has had it', 310, undefined, ['5 300000'], undefined],
  ['the next monster’s to the same member', 690, undefined, ['5 300000'], '6'],
])('shows a chest: %s', (_, now, fallen, grabbed, monsterId) => {
  const around = { now: now * 1_000, fallen, grabbed: new Set(grabbed) };
  expect(chestOf(chests, around)?.monsterId).toBe(monsterId);
});

it('takes a second chest of the same monster for another one', () => {
  const names = [300, 900].map((start) => nameOf({ monsterId: '5', startsAt: start } as Chest));
  expect(new Set(names).size).toBe(2);
});

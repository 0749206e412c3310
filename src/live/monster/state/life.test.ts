/*
 * Leads a monster through its life by calling `look` with a chosen clock and health, and checks
 * the state and the effects at each moment. Each returned life goes into the next call, because
 * `look` keeps nothing itself. The rows cover whole courses, and the tests after them cover the
 * last bomb, unchanged lives and a cancelled monster.
 */
import { MINUTE } from '@/core/time/units';
import { isAlive, type Life, look, nobody, RadioMonsterState } from './life';
import { RadioMonster } from './RadioMonster';

const monsterOf = (id: number, region: number, from: number, to: number) =>
  Object.assign(new RadioMonster(), {
    id,
    maxHp: 1_000,
    filterLanguages: region,
    startTime: new Date(from).toISOString(),
    endTime: new Date(to).toISOString(),
  });
/**
 * Only monster 3 can arrive in these tests, from 60,000 ms until just before 180,000 ms. Monster 1
 * belongs to another region, and the others have no entry in `health`, which counts as 0.
 */
const monsters = [
  monsterOf(1, 2, 0, 9 * MINUTE),
  Object.assign(new RadioMonster(), { id: 2, filterLanguages: 1 }),
  monsterOf(3, 1, MINUTE, 3 * MINUTE),
  monsterOf(4, 1, 4 * MINUTE, 5 * MINUTE),
];

type Moment = [ms: number, hp: number, state: keyof typeof RadioMonsterState, ...effects: string[]];

// The limits are exclusive: of 1,000 points, 500 is still full health and 499 injured, 250 is
// injured and 249 near death. A death seen at 75,000 ends 7,500 ms later, so `fall` comes at
// 82,500. Leaving counts from the end time, not from the look that notices it: 180,000 + 4,500 =
// 184,500, though it was seen at 180,500. A late death at 182,000 starts the longer animation
// anew, up to 189,500.
it.each<[string, ...Moment[]]>([
  [
    'goes through its health and dies, whatever its pictures do',
    [59_000, 1_000, 'Waiting'],
    [60_000, 1_000, 'FullHealth', 'arrive'],
    [70_000, 500, 'FullHealth'],
    [71_000, 499, 'Injured'],
    [72_000, 250, 'Injured'],
    [73_000, 249, 'NearingDeath'],
    [74_000, 600, 'FullHealth'],
    [75_000, -20, 'Dead', 'end'],
    [82_000, -20, 'Dead'],
    [82_500, -20, 'Waiting', 'fall'],
    [83_500, -20, 'Waiting'],
  ],
  [
    'leaves when its time is up, and nobody gets anything',
    [60_000, 400, 'Injured', 'arrive'],
    [180_500, 400, 'TimesUp', 'end'],
    [184_000, 400, 'TimesUp'],
    [184_500, 400, 'Waiting'],
  ],
  [
    'falls to an attack that the service counts late',
    [60_000, 400, 'Injured', 'arrive'],
    [180_000, 10, 'TimesUp', 'end'],
    [182_000, 0, 'Dead', 'end'],
    [189_500, 0, 'Waiting', 'fall'],
  ],
  [
    'has gone when a phone wakes up',
    [60_000, 400, 'Injured', 'arrive'],
    [200_000, 400, 'TimesUp', 'end'],
    [200_100, 400, 'Waiting'],
  ],
  ['is not shown to whoever comes after its death', [70_000, 0, 'Waiting'], [71_000, 0, 'Waiting']],
])('%s', (_, ...moments) => {
  let life: Life = nobody;
  const seen = moments.map(([now, hp]): Moment => {
    const around = { monsters, health: { 3: hp }, regionId: 1, now, isBombPlaying: false };
    const [next, ...effects] = look(life, around);
    life = next;
    const [state] = Object.entries(RadioMonsterState).find(([, one]) => one === next.state) ?? [];
    // The result is put back into the form of the row, with names for states and effects, so one
    // comparison covers the whole course.
    return [now, hp, state as Moment[2], ...effects.map(([name]) => name)];
  });
  expect(seen).toEqual(moments);
});

it('sees the last bomb to its end, and redraws nothing that stays the same', () => {
  const around = { monsters, health: { 3: 800 }, regionId: 1, now: 70_000, isBombPlaying: false };
  const [here] = look(nobody, around);
  // `toBe` asks for the same object, not an equal one: that is how a caller can tell that nothing
  // has changed.
  expect(look(here, { ...around, now: 71_000 })[0]).toBe(here);

  const killed = { ...around, health: { 3: 0 }, isBombPlaying: true };
  const [dying] = look(here, { ...killed, now: 72_000 });
  // While the bomb's animation runs, each look moves the end: 72,000 + 7,500 = 79,500, then 74,000
  // + 7,500 = 81,500.
  const [later] = look(dying, { ...killed, now: 74_000 });
  expect([isAlive(dying), dying.goneAt, later.goneAt]).toEqual([false, 79_500, 81_500]);
});

it('leaves at once when the service calls it off, but not in the middle of its death', () => {
  const around = { monsters, health: { 3: 800 }, regionId: 1, now: 70_000, isBombPlaying: false };
  const [here] = look(nobody, around);
  expect(look(here, { ...around, monsters: [] })).toEqual([nobody, ['end']]);
  const [dying] = look(here, { ...around, health: { 3: 0 } });
  // The dying monster is no longer in the list, so `look` goes on with the one it remembers until
  // the animation's end at 77,500.
  expect(look(dying, { ...around, monsters: [], now: 71_000 })[0]).toBe(dying);
});

/*
 * Plays whole games through the pure `step` function, with times written by hand instead of a
 * clock. `play` feeds each run into the next step and collects the effects, so a test can look at
 * the final state and at everything reported on the way. `start` and `held` are openings that the
 * cases continue with later happenings.
 */
import { cats } from '../content/cats';
import { love } from '../content/love';
import { songs } from '../content/songs';
import { type Happenings, newRun, type Rules, type Run, step } from './run';

/**
 * One tuple for each kind of happening: its time, its name, then its own values, so `[0,
 * 'choose']` without an answer does not compile.
 */
type Happening = { [H in keyof Happenings]: [at: number, H, ...Happenings[H]] }[keyof Happenings];

/** Plays a game from its start, and tells where it stands and what it did. */
function play(rules: Rules, ...happenings: Happening[]) {
  const done: unknown[] = [];
  let run: Run = newRun;
  for (const [now, happening, ...payload] of happenings) {
    const [next, ...effects] = step(run, { now, rules }, happening, ...payload);
    run = next;
    // Each effect becomes one string: `['read', [2]]` turns into 'read 2'.
    done.push(...effects.map((effect) => effect.join(' ')));
  }
  return { ...run, done };
}

const start: Happening[] = [
  [0, 'start'],
  [0, 'choose', 2],
];
/**
 * The press comes at 0, so `ms` is both the moment of release and the length of the hold.
 */
const held = (ms: number, isHeard = true): Happening[] => [
  ...start,
  [0, 'press'],
  [ms, 'release', isHeard],
];

it.each([
  ['the cards', love.rules, 5000],
  ['the songs', songs.rules, 3000],
])('%s want a voice that is held long enough', (_, rules, shortest) => {
  // A hold of exactly the limit is still too short, because `step` compares with `<=`; one
  // millisecond more is enough.
  expect(play(rules, ...held(shortest))).toMatchObject({
    scenario: 'Record_View',
    heldAt: undefined,
    done: ['report PickCard', 'report Record', 'tooShort'],
  });
  expect(play(rules, ...held(shortest + 1))).toMatchObject({
    scenario: 'Loading_View',
    done: ['report PickCard', 'report Record', 'read 2'],
  });
  // Without a heard voice even a long hold leads back to recording.
  expect(play(rules, ...held(shortest + 1, false)).scenario).toBe('Record_View');
});

it('forgets a press for which there is no microphone', () => {
  const run = play(cats.rules, ...start, [0, 'press'], [10, 'drop'], [9000, 'release', true]);
  expect(run.done).not.toContain('tooShort');
  expect(run.scenario).not.toBe('Loading_View');
});

it.each([
  ['the cards', love.rules, 500, 2.5],
  ['the cards', love.rules, 19_999, 97.5],
  ['the cards', love.rules, 20_000, 100],
  ['the songs', songs.rules, 2300, 98.9],
  ['the songs', songs.rules, 2400, 100],
  ['the cats', { ...cats.rules, choices: 1 }, 3200, 100],
])('%s are read to %#: after %d ms to %d percent', (_, rules, passed, percent) => {
  // The release at 6000 starts the reading, so `passed` counts from there. Percent grows in whole
  // ticks and is capped at 100.
  const run = play(rules, ...held(6000), [6000 + passed, 'tick']);
  expect(run.percent).toBeCloseTo(percent);
  // A full bar is not yet a finished reading: `read` waits one more tick before it reports.
  expect(run.done).not.toContain('report ViewResult');
});

it('tells once that the reading is done, and shows the result a second later', () => {
  // These lie around the two limits. Steps of 2.5 percent every 500 ms give (40 + 1) * 500 =
  // 20,500 ms for the report, and 1000 ms more for the result.
  const ticks = [20_499, 20_500, 21_000, 21_499].map((ms): Happening => [6000 + ms, 'tick']);
  const read = play(love.rules, ...held(6000), ...ticks);
  expect(read.scenario).toBe('Loading_View');
  expect(read.done.filter((one) => one === 'report ViewResult')).toHaveLength(1);
  // 27,500 is 6000 + 21,500, the first moment at which the result may show.
  expect(play(love.rules, ...held(6000), ...ticks, [27_500, 'tick']).scenario).toBe('Result_View');
  // The phone may have slept meanwhile.
  expect(play(love.rules, ...held(6000), [90_000, 'tick'])).toMatchObject({
    scenario: 'Result_View',
    done: expect.arrayContaining(['report ViewResult']),
  });
});

it('asks the cats as often as there are questions, and begins anew', () => {
  const answers = [1, 2, 3, 1].map((answer): Happening => [0, 'choose', answer]);
  const asked = play(cats.rules, [0, 'start'], ...answers);
  expect(asked).toMatchObject({ scenario: 'Card_View', chosen: [1, 2, 3, 1] });
  // The fifth answer completes the choices and moves on to recording, so the sixth is ignored and
  // `chosen` keeps five.
  const all: Happening[] = [[0, 'start'], ...answers, [0, 'choose', 3], [0, 'choose', 3]];
  expect(play(cats.rules, ...all)).toMatchObject({
    scenario: 'Record_View',
    chosen: [1, 2, 3, 1, 3],
  });
  expect(play(cats.rules, ...all, [0, 'replay'])).toMatchObject(newRun);
});

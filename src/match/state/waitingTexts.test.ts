/*
 * Compares the waiting texts with literal English sentences, then tests the running clock and the
 * rotation of hints. The three text functions get the same input, so a row shows how they agree or
 * differ.
 */
import { loadStrings } from '@/i18n/Strings';
import { runningTime } from '@/platform/runningTime';
import { hintAt } from './hintAt';
import { boostHintOf, clockHintOf, titleOf, waitedSince } from './waitingTexts';

// The expected texts are English, so the strings must be loaded before any test runs.
beforeAll(() => loadStrings('en'));

const line = { isGroup: false, isMan: true };

// Minutes are rounded down plus one: 125 seconds give 2 + 1 = 3, and 59 give 1. A boost divides
// the place by ten, so 30 becomes 3, while 9 would become 0 and is raised to 1. Zero seconds count
// as no estimate, even with a place.
it.each([
  ['nothing is known', {}, ['Matching', 'Matching', 'Boosts save 90% of your waiting time.']],
  [
    'the member is ninth for a minute',
    { hint: { second: 59, number: 9 } },
    [
      'You are currently No.9 In line, Expected wait time: 1 min',
      'Estimated Waiting Time 00:59',
      'After boosting, you will be No.1., Expected wait time: 1 min',
    ],
  ],
  [
    'the member is thirtieth for two minutes',
    { hint: { second: 125, number: 30 } },
    [
      'You are currently No.30 In line, Expected wait time: 3 min',
      'Estimated Waiting Time 02:05',
      'After boosting, you will be No.3., Expected wait time: 1 min',
    ],
  ],
  ['nobody can say', { hint: { second: 0, number: 3 } }, ['Matching', 'Matching']],
  [
    'the server has words',
    { hint: { second: 5, number: 3, lineupText: 'Soon!' } },
    ['Soon!', 'Soon!', 'Soon!'],
  ],
  [
    'a woman waits',
    { isMan: false, hint: { second: 60, number: 1 } },
    ['You are currently No.1 In line, Expected wait time: 2 min', 'Matching. Please Wait...'],
  ],
  ['a group gathers', { isGroup: true }, ['Waiting for others to join...']],
])('says where the member stands when %s', (_, waiting, texts) => {
  const known = { ...line, ...waiting };
  const said = [titleOf, clockHintOf, boostHintOf].map((say) => say(known));
  // A row may list fewer than three texts; the order is title, clock, boost, and those left out
  // are not compared.
  expect(said.slice(0, texts.length)).toEqual(texts);
});

it('counts the wait within the hour', () => {
  const ago = (seconds: number) => waitedSince(runningTime() - seconds * 1000);
  // 3725 seconds are 62 minutes and 5 seconds, and 62 % 60 leaves 2, hence the same text as for
  // 125.
  expect([0, 125, 3725].map(ago)).toEqual(['00:00', '02:05', '02:05']);
});

it.each([
  ['none', [], ['first', 'first', 'first']],
  ['one', ['a'], ['a', '', 'a']],
  ['two', ['a', 'b'], ['a', 'b', 'a']],
  ['five', ['a', 'b', 'c', 'd', 'e'], ['c', 'd', 'e']],
])('rotates %s', (_, hints, shown) => {
  // The first showing is the given text, whatever the list holds. After that the count picks the
  // hint: with five, 2 gives 'c'; with two, 2 % 2 = 0 gives 'a'. A single hint alternates with a
  // blank.
  expect(hintAt(1, hints, 'first')).toBe('first');
  expect([2, 3, 4].map((changes) => hintAt(changes, hints, 'first'))).toEqual(shown);
});

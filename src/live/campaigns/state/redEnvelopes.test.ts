/*
 * Checks the timetable of envelopes around one fixed draw time: three minutes of countdown, ten
 * seconds of draw, and draws that overlap.
 */
import { haveNews, parseRedEnvelopes } from './redEnvelopes';

const DRAW = Date.UTC(2027, 0, 1, 20);
const envelope = (envelopeName: string, seconds = 0) => ({
  envelopeName,
  timestamp: DRAW + seconds * 1000,
  available_at: '',
});
const at = (seconds: number) => DRAW + seconds * 1000;

// Times are cut to full seconds: -0.4 becomes -1 and leaves 1 second, while 10.9 becomes 10 and
// leaves 0, still open.
it.each([
  ['is not announced yet', -181, {}, 1, 0],
  ['counts down from three minutes', -180, { counting: 'one' }, 1, 180],
  ['to the last second', -0.4, { counting: 'one' }, 1, 1],
  ['is open for ten seconds', 0, { current: 'one' }, 0, 10],
  ['to the end', 10.9, { current: 'one' }, 0, 0],
  ['and then gone', 11, {}, 0, 0],
])('an envelope %s', (_, seconds, names, total, secondsLeft) => {
  const shown = parseRedEnvelopes([envelope('one')], at(seconds));
  expect({
    ...(shown.current && { current: shown.current.envelopeName }),
    ...(shown.counting && { counting: shown.counting.envelopeName }),
  }).toEqual(names);
  expect(shown).toMatchObject({ total, secondsLeft });
});

it('lets everybody draw from each of two whose draws overlap', () => {
  const both = [envelope('one'), envelope('two', 4), envelope('three', 60)];
  const open = (...grabbed: string[]) =>
    parseRedEnvelopes(both, at(5), (name) => grabbed.includes(name));
  expect(open().current?.envelopeName).toBe('one');
  expect(open('one').current?.envelopeName).toBe('two');
  // With both open ones drawn, only the third waits: it opens at 60, and 60 - 5 leaves 55.
  expect(open('one', 'two')).toMatchObject({ current: undefined, total: 1, secondsLeft: 55 });
  // The third draw ends at 70, which still counts as open; at 71 nothing is left.
  expect([haveNews(both, at(70)), haveNews(both, at(71))]).toEqual([true, false]);
});

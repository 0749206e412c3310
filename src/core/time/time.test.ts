/*
 * Pins the exact wording and rounding of the time helpers against a frozen clock. Before each test
 * the fake timers set the clock to NOW, and `ahead` turns an offset in seconds into a moment
 * relative to it. The English strings have to be loaded first, because the expected texts are
 * English. No test sets the service's clock, so the periods are measured by the faked Date.now().
 */
import type { LanguageCode } from '@/i18n/languages';
import { loadStrings, Strings } from '@/i18n/Strings';
import * as clockTexts from './clockTexts';
import {
  birthdayText,
  clockText,
  dayText,
  getDayStamp,
  onlyDateFormat,
  onlyDateFormat2,
} from './dates';
import * as periods from './periods';
import * as texts from './periodTexts';

/**
 * Months count from 0, so this is 5 March. It is built from local parts, so the expected hours
 * don't depend on the machine's time zone.
 */
const NOW = new Date(2024, 2, 5, 15, 7, 30).getTime();
const ahead = (seconds: number) => NOW + seconds * 1000;

beforeAll(() => loadStrings('en'));
beforeEach(() => jest.useFakeTimers({ now: NOW }));
afterEach(() => jest.useRealTimers());

// 3599 and 3600 mark the step at which an hours part appears. 59.9 shows that fractions are cut,
// not rounded. The last two rows count in milliseconds.
it.each([
  ['secondFormatter', 59.9, '00:59'],
  ['secondFormatter', 3599, '59:59'],
  ['secondFormatter', 3600, '01:00:00'],
  ['secondFormatter', 3661, '01:01:01'],
  ['secondToHourFormatter', 59, '00:00:59'],
  ['secondToHourFormatter', 360_000, '100:00:00'],
  ['formatCountdownTimeFrom', 65, '1:05'],
  ['monsterCountdown', 65_000, '01:05'],
  ['monsterCountdown', 3_600_000, '00:00'],
] as const)('%s(%d) is %s', (name, value, text) => {
  expect({ ...clockTexts }[name](value)).toBe(text);
});

it('counts down to the full hour and to the end of a contest', () => {
  // From 15:07:30 to 16:00 there are 52 minutes and 30 seconds.
  expect(clockTexts.hourCountDown()).toEqual(['52:30', 52, 30]);
  expect(clockTexts.pkCountDown(ahead(125.5))).toEqual(['02:05', 2, 5]);
  expect(clockTexts.pkCountDown(ahead(-1))).toEqual(['00:00', 0, 0]);
  expect(clockTexts.pkCountDown()).toEqual(['00:00', 0, 0]);
});

it('writes dates', () => {
  const date = new Date(2024, 2, 5, 9, 5);
  expect(onlyDateFormat(date)).toBe('2024 / 3 / 5');
  expect(onlyDateFormat2(date)).toBe('2024/3/5');
  expect(onlyDateFormat2()).toBe('YYYY / MM / DD');
  expect(getDayStamp(NOW)).toBe('Today 3:07 PM');
  expect(getDayStamp(new Date(2024, 2, 4, 0, 1))).toBe('Yesterday 12:01 AM');
  expect(getDayStamp(new Date(2024, 1, 5, 12))).toBe('Feb 5, 2024 12:00 PM');
});

it('writes times and days as the language does, in the digits of all other numbers', () => {
  const language = jest.spyOn(Strings, 'getLanguage');
  const time = new Date(2024, 1, 5, 15, 7);
  const inLanguage = (code: LanguageCode) => {
    language.mockReturnValue(code);
    return [clockText(time), dayText(time), birthdayText(time)];
  };
  expect(inLanguage('de')).toEqual(['15:07', '5. Feb. 2024', '5. Feb. 2024']);
  expect(inLanguage('zh')).toEqual(['15:07', '2024年2月5日', '2024年2月5日']);
  // The digits must be Latin here too, and the word boundary before the 3 rules out 15:07.
  expect(inLanguage('ar').join('')).toMatch(/\b3:07.*2024/);
  // Thai dates default to the Buddhist calendar, which would give 2567.
  expect(inLanguage('th')[2]).toBe('5 ก.พ. 2024');
  language.mockRestore();
});

it.each([
  [0.5, '1 second'],
  [59, '59 seconds'],
  [60, '1 minute'],
  [7200, '2 hours'],
  [8 * 86_400, '1 week'],
])('%d seconds ago reads %s', (seconds, text) => {
  expect(texts.getTimePeriodText(ahead(-seconds))).toBe(text);
});

it('tells what is left of tickets and when they come again', () => {
  // 90,061 is 86,400 + 3,600 + 60 + 1, and the last second is dropped.
  expect(texts.getTimePeriodDetailText(90_061)).toBe('1d 1hr 1min left');
  expect(texts.getTimePeriodDetailText(59)).toBe('0d 0hr 0min left');
  expect(texts.getTimePeriodDetailText()).toBe('');
  // A time that has passed, or is less than a minute away, still reads as one minute.
  const reloads = [-5, 30, 7500].map((seconds) => texts.getMatchWillReloadAtText(ahead(seconds)));
  expect(reloads.map((text) => text.replace(/.*after /, ''))).toEqual([
    '0hr 1min',
    '0hr 1min',
    '2hr 5min',
  ]);
  expect(texts.getFormattedTimePeriodText('{0} {1} {2} {3}', 93_784_500)).toBe('1 2 3 4');
});

it('measures periods in whole seconds, and none to a time that is missing', () => {
  expect(periods.getTimePeriodFromNow(ahead(-1.2))).toBe(2);
  expect(periods.getTimePeriodFromNow(ahead(1.2))).toBe(2);
  // A missing time becomes NaN here, while getTimePeriod answers 0.
  expect(periods.getTimePeriodFromNow(null)).toBeNaN();
  expect(periods.getCompareTime(ahead(1.2))).toBe(2);
  expect(periods.getCompareTime(ahead(-2))).toBe(-2);
  expect(periods.getTimePeriod(ahead(0), ahead(-1.2))).toBe(2);
  expect(periods.getTimePeriod(ahead(0), undefined)).toBe(0);
});

it.each([
  ['is over', -1, undefined, true],
  ['runs', 1, -1, false],
  ['has not begun', 2, 1, true],
])('an offer that %s', (_, end, start, expired) => {
  // A missing start stays undefined, so only the end decides.
  expect(periods.checkIsExpired(ahead(end), start && ahead(start))).toBe(expired);
});

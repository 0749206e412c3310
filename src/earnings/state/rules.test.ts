/*
 * Checks the rules behind the earnings screens without rendering: the prices and categories for
 * hosts, the change between points and cans, and the pages and figures of the reports. The price
 * and point rules are plain functions imported at the top. The reports module is imported inside
 * the tests instead, after beforeAll has loaded the strings it reads on import.
 */
import { loadStrings } from '@/i18n/Strings';
import { User } from '@/models/User';
import { categoriesFor, videoPricesFor, voicePricesFor } from './hostTerms';
import { amountsFor } from './points';

const categories = [{ category: 'talk' }, { category: 'late_night' }];

// The right to nights hangs on the price 200: 150 is not enough.
test.each([
  { voice: [50, 100, 150], night: false },
  { voice: [50, 100, 200], night: true },
])('nights are offered to hosts with the prices $voice: $night', ({ voice, night }) => {
  expect(categoriesFor(categories, voice)).toHaveLength(night ? 2 : 1);
});

// A video price must be above the voice price, so 200 itself drops out in the first row and
// nothing is left above 300 in the last.
test.each([
  { category: 'late_night', price: 200, voice: [200], video: [300] },
  { category: 'talk', price: 100, voice: [50, 100, 200], video: [150, 200, 300] },
  { category: 'talk', price: 300, voice: [50, 100, 200], video: [] },
])('$category for $price leaves the video prices $video', ({ category, price, voice, video }) => {
  expect(voicePricesFor([50, 100, 200], category)).toEqual(voice);
  expect(videoPricesFor([100, 150, 200, 300], price, category)).toEqual(video);
});

// Fractions are cut off: 1999 points make 299.85 cans and so 299, and 299 cans make 1993.33 points
// and so 1993.
test.each([
  ['points', '2000', { points: 2000, cans: 300 }],
  ['points', '1,999', { points: 1999, cans: 299 }],
  ['points', '020', { points: 20, cans: 3 }],
  ['cans', '300', { points: 2000, cans: 300 }],
  ['cans', '299', { points: 1993, cans: 299 }],
  ['cans', '', { points: 0, cans: 0 }],
] as const)('%s typed as "%s" buy no part of a can', (field, typed, amounts) => {
  expect(amountsFor(field, typed)).toEqual(amounts);
});

describe('reports', () => {
  beforeAll(() => loadStrings('en'));
  const figures = (of: readonly { of: string }[]) => of.map((figure) => figure.of);

  // Here month is how many catnip figures the summary shows to that class.
  test.each([
    { me: { isAngel: true, enableCashChange: true }, pages: [0, 1, 2, 3], month: 3 },
    { me: { isAngel: true }, pages: [0, 1, 2], month: 3 },
    { me: {}, pages: [0, 2], month: 1 },
    { me: { isAngel: true, isAmateurUser: true, enableCashChange: true }, pages: [0, 2], month: 1 },
  ])('$me has the pages $pages', async ({ me, pages, month }) => {
    const { hostClassOf, pagesFor, reports } = await import('./reports');
    const user = Object.assign(new User(), me);
    expect(pagesFor(user)).toEqual(pages);
    expect(reports[2].summary.figures[hostClassOf(user)]).toHaveLength(month);
  });

  it('tells an amateur how long they were on air, and of a month all catnips', async () => {
    const { reports } = await import('./reports');
    expect(figures(reports[0].summary.figures.amateur)).toEqual(['stream_time']);
    expect(figures(reports[2].summary.figures.amateur)).toEqual(['streamer_catnips']);
    expect(figures(reports[2].month.figures.amateur)).toEqual(['total_catnips']);
  });

  it('names each entry by its time on this device', async () => {
    const { reports } = await import('./reports');
    // Months count from 0, so 3 is April. The times are built from local time and read back as
    // local time, so the expected texts do not depend on the time zone.
    const at = (...time: [number, number, number, number]) => new Date(2024, ...time).toISOString();
    const night = { start_time: at(3, 1, 21, 5), end_time: at(3, 2, 0, 40) };
    expect(reports[0].entryName(night)).toBe('04/01 21:05 - 04/02 00:40');
    expect(reports[1].entryName({ call_time: at(3, 1, 21, 5) })).toBe('04/01 21:05');
    expect(reports[2].entryName({ date_string: '2024/04/01' })).toBe('04/01');
  });
});

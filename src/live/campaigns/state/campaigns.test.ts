/*
 * Checks the campaign rules against a fixed moment: the countdown texts, the end, the match with
 * gift tabs, and the choice for each situation of the room.
 */
import { loadStrings } from '@/i18n/Strings';
import { campaignCountDownText, hasEnded, shownCampaigns, withGifts } from './campaigns';

const NOW = Date.UTC(2027, 0, 1, 20);
/**
 * Takes fractions and negative hours too; -1 gives an end that has already passed.
 */
const after = (hours: number) => new Date(NOW + hours * 3_600_000).toISOString();
const campaign = (name_id: string, fields = {}) => ({ name_id, float_url: 'x.png', ...fields });

// The expected texts are English, so the strings must be loaded first.
beforeAll(() => loadStrings('en'));

it.each([
  [51, '2d left'],
  [15, 'Last Day'],
  [3.5, '3hr left'],
  [(42 * 60 + 5) / 3600, '42:05 left'],
  [0, 'Event Ended'],
])('%d hours before its end a campaign reads "%s"', (hours, text) => {
  const ends = [{ duration: { end_at: after(hours) } }, { duration: { ends_at: after(hours) } }];
  // The nearest ranking wins over the whole duration, so the 99 hours must not show.
  const round = { duration: { end_at: after(99) }, nearest_ranking: { end_at: after(hours) } };
  for (const fields of [...ends, round])
    expect(campaignCountDownText(campaign('one', fields), NOW)).toBe(text);
});

it('has no countdown without a known end', () => {
  expect(campaignCountDownText(campaign('one'), NOW)).toBeUndefined();
  // An unknown end parses to NaN, and NaN is not less than any time, so the campaign counts as
  // running.
  expect(hasEnded(campaign('one'), NOW)).toBe(false);
  expect(hasEnded(campaign('one', { duration: { ends_at: after(-1) } }), NOW)).toBe(true);
});

it('shows the campaigns that have gifts, in the order of their pages', () => {
  // The order comes from the tabs. `b` drops out for want of a picture, `d` for want of a tab, and
  // the nameless tab matches nothing.
  const tabs = ['c', undefined, 'a', 'b'].map((event_name) => ({ category: 'x', event_name }));
  const all = [
    campaign('a'),
    campaign('b', { float_url: undefined }),
    campaign('c'),
    campaign('d'),
  ];
  expect(withGifts(all, tabs).map(({ name_id }) => name_id)).toEqual(['c', 'a']);
});

const quiet = { onPK: false, isCompact: false, isLate: false };
it.each([
  ['all of them', quiet, 'ab'],
  ['the own one first', { ...quiet, radioCampaign: 'b' }, 'ba'],
  [
    'not the own one in a contest',
    { onPK: true, isCompact: true, isLate: false, radioCampaign: 'b' },
    'a',
  ],
  [
    'only the own one when the hour ends',
    { ...quiet, isCompact: true, isLate: true, radioCampaign: 'b' },
    'b',
  ],
])('shows %s', (_, situation, names) => {
  const shown = shownCampaigns([campaign('a'), campaign('b')], situation);
  expect(shown.map(({ name_id }) => name_id).join('')).toBe(names);
});

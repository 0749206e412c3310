/*
 * Runs storeRows on members with differing tabs and memberships, then passes its rows to
 * featuredRow. The texts are loaded first, since the rows carry them. Each case writes the offered
 * rows as one string, so their order is checked along with which are there.
 */
import { session } from '@/core/session/state';
import { loadStrings } from '@/i18n/Strings';
import { User } from '@/models/User';
import type { Membership } from '@/models/user/purchaseFields';
import { featuredRow, storeRows } from './storeRows';

beforeAll(() => loadStrings('en'));

const all = ['match', 'star'];
it.each<[string, string[], Membership, string, string]>([
  ['neither tab', [], {}, 'cans reward', 'cans'],
  ['the match tab', ['match'], {}, 'cans match_premium reward', 'match_premium'],
  ['both tabs', all, {}, 'cans match_premium star_premium premium reward', 'premium'],
  [
    'the match plan',
    all,
    { is_match_premium: true },
    'cans match_premium* star_premium premium reward',
    'premium',
  ],
  [
    'the top plan alone',
    all,
    { is_premium_aurix: true },
    'cans match_premium star_premium premium* reward',
    'star_premium',
  ],
])('offers what a member with %s can use', (_, tabs, membership, offered, featured) => {
  session.user = Object.assign(new User(), { tabs, membership, coin: 1200 });
  const rows = storeRows(session.user);
  // An asterisk marks a row the member holds already.
  expect(rows.map(({ type, isHeld }) => type + (isHeld ? '*' : '')).join(' ')).toBe(offered);
  expect(featuredRow(rows)?.type).toBe(featured);
  // The coins head the list in each case, so 1200 is read from the first row.
  expect(rows[0]?.title).toBe('1,200');
});

/*
 * Checks the number and pace of falling pictures, with the effects supplied through
 * `session.config`.
 */
import { session } from '@/core/session/state';
import { rainItems } from './rain';

const pictures = (element: string[], element_v3?: string[]) => ({ element, element_v3 });

beforeEach(() => {
  // `late` leaves the first list empty, so the second is used. `odd` names a picture that can't be
  // found, so all its items are dropped.
  session.config = {
    radioCampaignRoomEffect: {
      stars: pictures(['https://x/1.png', 'https://x/2.png']),
      late: pictures([], ['img_icon_like']),
      odd: pictures(['no such picture']),
    },
  };
});

it.each([
  ['as many as it says', { rain_type_v2: 'stars', amount: 5 }, 5],
  ['thirty', { rain_type_v2: 'stars' }, 30],
  ['those of the second list', { rain_type_v2: 'late', amount: 4 }, 4],
  ['none without a picture', { rain_type_v2: 'odd', amount: 4 }, 0],
  ['none of a kind that nobody knows', { rain_type_v2: 'frogs' }, 0],
])('lets fall %s', (_, info, count) => expect(rainItems(info, 390)).toHaveLength(count));

it('gives each its own pace, from six to fifteen seconds', () => {
  const paces = [0, 0.9999].map(
    (chance) => rainItems({ rain_type_v2: 'stars' }, 390, () => chance)[0]?.ms,
  );
  // The usual 9,000 ms times 2/3 is 6,000; times 1.66657 it is about 14,999.
  expect(paces.map((ms = 0) => Math.round(ms))).toEqual([6000, 14_999]);
});

/*
 * Runs `giftLine` over a table of gifts and compares the parts that each row names. The second
 * column is the host's weight for each can; without it no catnips are expected.
 */
import { loadStrings } from '@/i18n/Strings';
import type { RoomMessage } from '../ChatLine';
import { giftLine } from './giftLine';
import { NAME } from './nameMark';

// The templates come from `Strings`, so the English ones must be there before a line is built.
beforeAll(() => loadStrings('en'));

const rose = { name: 'rose', gift_name: 'Rose', coin: 100 };
type Given = Pick<RoomMessage, 'gift' | 'receiveUser' | 'totalCount'>;
/**
 * The comma and number are there to be cut: `shortName` leaves 'Tom'.
 */
const tom = { id: 1, name: 'Tom, 33' };
/**
 * Between `before` and `soon` the factor applies, giving 5 × 2 = 10 likes; once the end has passed
 * it stays at 5.
 */
const soon = new Date(Date.now() + 60_000).toISOString();
const before = new Date(Date.now() - 60_000).toISOString();

// Catnips are coins times weight, to one decimal: 100 × 0.15 = 15 and 10 × 0.25 = 2.5. A red
// envelope earns none despite its weight.
it.each<[Given, number | undefined, object]>([
  [{ gift: rose, totalCount: 3 }, undefined, { text: 'Send Rose(100) x 3' }],
  [
    { gift: rose, totalCount: 1, receiveUser: tom },
    0.15,
    { text: `Send ${NAME} Rose(100)`, receiver: 'Tom', catnip: 'Catnips +15' },
  ],
  [{ gift: { ...rose, coin: 10 } }, 0.25, { text: 'Send Rose(10)', catnip: 'Catnips +2.5' }],
  [{ gift: { ...rose, name: 'red_envelope' } }, 0.25, { catnip: undefined }],
  [
    { gift: { ...rose, gift_name: '玫瑰', text: '玫瑰', text_en: 'Rose' } },
    undefined,
    { text: 'Send Rose(100)' },
  ],
  [
    { gift: { ...rose, is_free: true, text_en: 'Free', likesCount: 5 } },
    undefined,
    { text: 'Send Free(100)', likes: undefined },
  ],
  [
    { gift: { ...rose, category: 'pearl', coin: 0, likesCount: 1200 } },
    undefined,
    { text: 'Send Likes(1,200)', likes: 'Likes +1200' },
  ],
  [
    { gift: { ...rose, likesCount: 5, times: 2, times_starts_at: before, times_expires_at: soon } },
    undefined,
    { likes: 'Likes +10' },
  ],
  [
    {
      gift: { ...rose, likesCount: 5, times: 2, times_starts_at: before, times_expires_at: before },
    },
    undefined,
    { likes: 'Likes +5' },
  ],
])('says what a gift is and brings: %j', (given, weight, expected) => {
  // An `undefined` in a row is checked as well: the property must have no value.
  expect(giftLine(given, weight)).toMatchObject(expected);
});

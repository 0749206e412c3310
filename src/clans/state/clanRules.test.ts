/*
 * Checks the clan rules and the reading of donation amounts, on clans that carry only the fields a
 * case needs.
 */
import { Clan } from '@/models/Clan';
import { isFull, isReadyToRise, keyMembers } from './clanRules';
import { afterTyping, amountText, cansIn, DonationItem } from './donation';

const clan = (fields: Partial<Clan>) => Object.assign(new Clan(), fields);

it('shows a clan by its leader first, wherever the service lists them', () => {
  // The leader stands sixth of seven. Moved to the front, it leaves four places for the others, so
  // 5 and 7 drop out.
  const members = [1, 2, 3, 4, 5, 6, 7].map((id) =>
    clan({ id, role: id === 6 ? 'president' : 'normal' }),
  );
  expect(keyMembers(members).map(({ id }) => id)).toEqual([6, 1, 2, 3, 4]);
  // The first two include no leader, so their order stays.
  expect(keyMembers(members.slice(0, 2)).map(({ id }) => id)).toEqual([1, 2]);
});

it.each([
  ['the members of the clan itself', { members: [1, 2], membersLimit: 2 }, true],
  ['their number in a list', { membersCount: 1, membersLimit: 2 }, false],
  ['no limit', { membersCount: 50 }, false],
])('knows whether a clan is full by %s', (_, fields, isClosed) => {
  expect(isFull(clan(fields))).toBe(isClosed);
});

it.each([
  ['just enough', 2, 1000, true],
  ['too little', 2, 999, false],
  ['the highest level', 3, 1e6, false],
])('lets a clan rise with %s', (_, level, activity, isReady) => {
  // Level 2 looks for the entry '3', so 1000 suffices and 999 does not. Level 3 looks for '4',
  // finds none, and no activity is enough.
  const groupLevelInfo = [
    { level: '2', required_exp: 500 },
    { level: '3', required_exp: 1000 },
  ];
  expect(isReadyToRise(clan({ levelSkinInfo: { level }, groupLevelInfo }), activity)).toBe(isReady);
  expect(isReadyToRise(clan({ levelSkinInfo: { level } }), activity)).toBe(false);
});

// '1.5' gives no cans, as only digits count, yet being above 0 it still chooses the custom amount.
it.each([
  ['20', 20],
  ['00', 0],
  ['1.5', 0],
  ['-5', 0],
  ['', 0],
  ['many', 0],
])('takes "%s" for %d cans', (typed, cans) => {
  const { Cans5, CansCustom } = DonationItem;
  expect(cansIn(amountText(CansCustom, typed))).toBe(cans);
  expect(afterTyping(Cans5, typed)).toBe(Number(typed) > 0 ? CansCustom : Cans5);
});

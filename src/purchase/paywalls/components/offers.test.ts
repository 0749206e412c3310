/*
 * Checks which plans the paywall sheet lists and preselects, what offerWords says about their
 * prices, and which introduction pages are shown. Plans are built from real IAPProductItem
 * objects, and members are User objects with a few fields set, so the formatter and the prices run
 * unmocked. Only one remote flag is mocked, in a single test.
 */
import { RemoteConfigManager } from '@/core/RemoteConfigManager';
import { settings } from '@/core/settings';
import { loadStrings } from '@/i18n/Strings';
import { User } from '@/models/User';
import { IAPProductItem } from '../../state/IAPProductItem';
import type { PurchaseKind } from '../../state/kinds';
import { introPagesOf } from './introduction';

const plan = (id: string, amount: number, price: number, index: number) =>
  new IAPProductItem(
    'membership',
    { id, membership: { amount, unit: 'month' } },
    { id, price, priceText: `NT$${price}.00`, currency: 'TWD', currencySymbol: 'NT$' },
    index,
    590,
  );
/**
 * The prices lie a little below 590 a month: 590 for 1 month, 1,760 for 3 and 7,060 for 12. The
 * name becomes part of the id, so 'other' makes a list without the ids that the settings ask for.
 */
const listOf = (name: string) =>
  [1, 3, 12].map((amount, index) =>
    plan(`app.orlem.${name}.month.${amount}`, amount, 590 * amount - 10 * index, index),
  );
const member = (fields: Partial<User> = {}) => Object.assign(new User(), fields);
const alone = { vipIntroV2Config: { show_promoted_item_only: true } };
const sideBySide = { subscriptionViewStyleConfig: { group: 'A' } };

// The modules that build rows and words are imported inside the tests, and so after the strings
// are loaded.
beforeAll(() => loadStrings('en'));

// Each row holds the description, the kind, the name of the list, the member's fields, the
// expected months in order of display, and the months of the preselected plan.
it.each<[string, PurchaseKind, string, Partial<User>, number[], number]>([
  ['a membership', 'premium', 'vip', {}, [1, 3, 12], 1],
  ['the one that the service promotes', 'premium', 'vip', alone, [3], 3],
  ['the first where that is not sold', 'premium', 'other', alone, [1], 1],
  ['the plan with free days', 'star_premium', 'star', {}, [3], 3],
  ['the middle one of the top plans', 'premium_aurix', 'aurix', {}, [1, 3, 12], 3],
  ['the last where that is not sold', 'premium_aurix', 'other', {}, [1, 3, 12], 12],
  ['the same side by side', 'premium_aurix', 'aurix', sideBySide, [12, 3, 1], 3],
])('offers %s', async (_, type, name, fields, lengths, first) => {
  const { sheetRows } = await import('./sheetRows');
  const items = listOf(name);
  // items[1] is the plan of 3 months, the only one that the star sheet should then list.
  const trial = type === 'star_premium' ? { freeTrialItem: items[1] } : {};
  const { rows, preselected } = sheetRows({ type, items, ...trial }, member(fields));
  expect(rows.map(({ month }) => month)).toEqual(lengths);
  expect(rows[preselected]?.month).toBe(first);
});

it('compares all plans by the week in that experiment, the promoted one first', async () => {
  // sheetRows keeps the shared instance in a constant, so the spy has to sit on that same object
  // to reach it.
  const flags = RemoteConfigManager.sharedInstance();
  jest.spyOn(flags, 'isAurixWeeklyPlanEnable').mockReturnValue(true);
  const { sheetRows } = await import('./sheetRows');
  const { rows, preselected } = sheetRows({ type: 'premium', items: listOf('vip') }, member(alone));
  // Without the weekly flag this member would get one row; here all three stay and the promoted
  // plan is only preselected.
  expect(rows).toHaveLength(3);
  expect(rows[preselected]?.item.id).toBe(settings.PROMOTED_PREMIUM_PRODUCT_WEEKLY);

  const { offerWords } = await import('./offerWords');
  const money = { price: 4.99, priceText: '$4.99', currency: 'USD', currencySymbol: '$' };
  const record = { id: 'vip.week', membership: { amount: 1, unit: 'week' } };
  // Android compares with the full price of a week, which nobody is charged.
  const week = new IAPProductItem('membership', record, { id: record.id, ...money }, 0, 4);
  // Without a user no plan is promoted, so the row comes back as it is.
  const [row] = sheetRows({ type: 'premium', items: [week] }).rows;
  expect(row && offerWords(row, { type: 'premium' }).note).toBe('$4.99/wk');
  // Gives the later tests the real flag again.
  jest.restoreAllMocks();
});

it('says what is paid, now and by the month', async () => {
  const { sheetRows } = await import('./sheetRows');
  const { offerWords } = await import('./offerWords');
  // 14,900 / 3 is 4,966.67, and the expected note shows that the fraction is cut off, not rounded
  // up.
  const { rows } = sheetRows({ type: 'premium', items: [plan('vip', 3, 14_900, 1)] });
  const [words] = rows.map((row) => offerWords(row, { type: 'premium' }));
  expect(words).toMatchObject({ amount: '3', unit: 'months', note: 'NT$4,966/mo' });
});

it('introduces what the member wanted alone, and else everything', () => {
  // Only the second page names a scenario, so 'unlock_forum' finds no page and brings back the
  // full list.
  const pages = [{ id: 'NearBy' }, { id: 'FreeWink', scenario: 'unlock_profile' }];
  // For the hello scenario this list replaces the pages of cans.
  const hello = [{ scenario: 'hello' }, {}];
  const user = member({
    cansIntroV2Config: { intro_pager: pages },
    helloIntroConfig: { intro_pager: hello },
    starIntroV2Config: { intro_pager: pages },
  });
  const shown = (offered: Parameters<typeof introPagesOf>[1]) => introPagesOf(user, offered);
  expect(shown({ type: 'cans', scenario: 'unlock_profile' })).toEqual([pages[1]]);
  expect(shown({ type: 'cans', scenario: 'unlock_forum' })).toEqual(pages);
  expect(shown({ type: 'cans', scenario: 'hello' })).toEqual([hello[0]]);
  // The scenario picks a page for cans only; a star plan with the same pages shows them all.
  expect(shown({ type: 'star_premium', scenario: 'unlock_profile' })).toEqual(pages);
  expect(shown({ type: 'star_premium', initIntroIndex: 'NearBy' })).toEqual([pages[0]]);
  // An initial page that doesn't exist is ignored.
  expect(shown({ type: 'star_premium', initIntroIndex: 'MatchSpeedUp' })).toEqual(pages);
  // This kind uses the vip introduction, which the member lacks, so the list is empty and not
  // undefined.
  expect(shown({ type: 'plus_premium' })).toEqual([]);
});

/*
 * Covers the words for a single plan and the way out of its page. The wording tests call planWords
 * directly with plans that differ in length, price and free introductory offer. The last test
 * renders the page and counts calls, to tell leaving the onboarding from plain closing.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { AuthHelper } from '@/auth/AuthHelper';
import { session } from '@/core/session/state';
import { loadStrings } from '@/i18n/Strings';
import { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import { IAPProductItem } from '../../state/IAPProductItem';
import type { PlanKind } from '../../state/kinds';
import { closePaywalls } from '../../state/openPaywalls';

jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
);

/**
 * An introductory price of 0 stands for free days. Plans made without it are those whose store
 * offer is gone or never existed.
 */
const FREE = { price: 0, text: 'Free' };
/**
 * Leaving out the last argument makes introductoryPrice undefined.
 */
function plan(id: string, [amount, unit]: [number, string], price: number, first?: typeof FREE) {
  const money = { priceText: `$${price}`, currency: 'USD', currencySymbol: '$' };
  const product = { id, price, ...money, introductoryPrice: first };
  return new IAPProductItem('membership', { id, membership: { amount, unit } }, product);
}
const PLUS = 'app.orlem.vip.plus.trial.14';
/**
 * This plan and the next share id, length and price, so the introductory offer alone accounts for
 * their different words.
 */
const year = plan(PLUS, [12, 'month'], 59.88, FREE);
const usedYear = plan(PLUS, [12, 'month'], 59.88);
const month = plan('month', [1, 'month'], 9.99, FREE);
const usedMonth = plan('month', [1, 'month'], 9.99);
const week = plan('week', [1, 'week'], 3.99);
/**
 * 24.99 over 3 months gives the 8.33 a month that the table expects.
 */
const quarter = plan('quarter', [3, 'month'], 24.99);

beforeAll(() => loadStrings('en'));

// Each pattern reads trial, price, total and button, joined by semicolons. A missing part leaves
// an empty place: a leading ";" means no trial, and ";;" after the price means no total. The
// monthly plan with free days thus has a trial and a price but no total.
it.each<[string, PlanKind | undefined, IAPProductItem, RegExp]>([
  ['free days and what follows', 'star_premium', month, /^7-day.*;Only \$9.99 \/ mo after;;S/],
  ['the same where no kind is named', undefined, month, /^7-day free trial;/],
  ['what a week costs at once', 'star_premium', week, /^;\$3.99/],
  ['the same of the month where the store has no free days', 'star_premium', usedMonth, /^;\$9.99/],
  ['the price of a plan without them', 'premium', quarter, /^;\$8.33 \/ mo;Pay \$24.99;U/],
  ['as many days as the plan has', 'plus_premium', year, /^14-day.*;Only 4\/mo after;Pay \$59.88/],
  [
    'none where the store has none',
    'plus_premium',
    usedYear,
    /^;1 Year Plan +4\/mo;Pay \$59.88;Up/,
  ],
])('says %s', async (_, type, item, words) => {
  const { planWords } = await import('../components/planWords');
  // The item doubles as the options, so its own freeDays are used and no user is asked.
  const { trial = '', price, total = '', button } = planWords(item, type, item);
  expect([trial, price, total, button].join(';')).toMatch(words);
});

it('names the plan first to a store that checks the app', async () => {
  const { planWords } = await import('../components/planWords');
  // Here the options are written out, because isAwesome is what moves the plan's name and price
  // into a line of their own.
  const said = planWords(month, 'star_premium', { freeDays: 7, isAwesome: true });
  expect(said).toMatchObject({ plan: '1 month, $9.99 / mo', trial: '7-day free trial' });
});

it('leads on at the end of the onboarding, when it is closed and after a purchase', async () => {
  // The spy keeps the real authorisation from running and lets the test count how often the page
  // leads on.
  const goOn = jest.spyOn(AuthHelper.prototype, 'determineAuthorized').mockResolvedValue();
  session.user = new User();
  const navigator = { close: jest.fn() } as unknown as jest.Mocked<Navigator>;
  const { default: Paywall } = await import('./PurchaseIntroView');
  const props = { navigator, item: year, type: 'plus_premium', purchase: async () => {} } as const;
  const { unmount } = render(<Paywall {...props} scenario="on_boarding" />);
  fireEvent.click(screen.getByRole('button', { name: 'Close' }));
  // Does what a finished purchase does: it calls the close function that the page registered. With
  // the press on Close that makes 2 calls, and the navigator's own close stays unused.
  closePaywalls();
  expect(goOn).toHaveBeenCalledTimes(2);
  expect(navigator.close).not.toHaveBeenCalled();
  // Takes the first page out of the document, so the next search for "Close" finds one button.
  unmount();

  // Without a scenario the page closes through the navigator, so the count of goOn stays at 2.
  render(<Paywall {...props} />);
  fireEvent.click(screen.getByRole('button', { name: 'Close' }));
  expect(navigator.close).toHaveBeenCalledTimes(1);
  expect(goOn).toHaveBeenCalledTimes(2);
});

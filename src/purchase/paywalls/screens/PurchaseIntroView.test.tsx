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

function plan(id: string, amount: number, price: number, unit = 'month') {
  const money = { priceText: `$${price}`, currency: 'USD', currencySymbol: '$' };
  return new IAPProductItem(
    'membership',
    { id, membership: { amount, unit } },
    { id, price, ...money },
  );
}
const year = plan('app.orlem.vip.plus.trial.14', 12, 59.88);
const month = plan('month', 1, 9.99);
const used = { isTrialUsed: true };
const awesome = { isAwesome: true };

beforeAll(() => loadStrings('en'));

it.each<[string, PlanKind | undefined, IAPProductItem, object, RegExp]>([
  ['free days and what follows', 'star_premium', month, {}, /^7-day.*;Only \$9.99 \/ mo after;;S/],
  ['the same where no kind is named', undefined, month, {}, /^7-day free trial;/],
  ['what a week costs at once', 'star_premium', plan('star.week', 1, 3.99, 'week'), {}, /^;\$3.99/],
  ['the same of the month to whoever has had them', 'star_premium', month, used, /^;\$9.99/],
  [
    'the price of a plan without them',
    'premium',
    plan('q', 3, 24.99),
    {},
    /^;\$8.33 \/ mo;Pay \$24.99;U/,
  ],
  [
    'as many days as the plan has',
    'plus_premium',
    year,
    {},
    /^14-day.*;Only 4\/mo after;Pay \$59.88/,
  ],
  [
    'none to whoever has had them',
    'plus_premium',
    year,
    used,
    /^;1 Year Plan +4\/mo;Pay \$59.88;Up/,
  ],
  ['none where the plan names none', 'plus_premium', plan('vip.12', 12, 59.88), {}, /^;1 Year/],
  [
    'the plan first to a store that checks the app',
    'star_premium',
    month,
    awesome,
    /^1 month, \$9.99 \/ mo;7-day/,
  ],
])('says %s', async (_, type, item, situation, words) => {
  const { planWords } = await import('../components/planWords');
  const { plan: first, trial = '', price, total = '', button } = planWords(item, type, situation);
  expect([...(first ? [first] : []), trial, price, total, button].join(';')).toMatch(words);
});

it('leads on at the end of the onboarding, when it is closed and after a purchase', async () => {
  const goOn = jest.spyOn(AuthHelper.prototype, 'determineAuthorized').mockResolvedValue();
  session.user = new User();
  const navigator = { close: jest.fn() } as unknown as jest.Mocked<Navigator>;
  const { default: Paywall } = await import('./PurchaseIntroView');
  const props = { navigator, item: year, type: 'plus_premium', purchase: async () => {} } as const;
  const { unmount } = render(<Paywall {...props} scenario="on_boarding" />);
  fireEvent.click(screen.getByRole('button', { name: 'Close' }));
  closePaywalls();
  expect(goOn).toHaveBeenCalledTimes(2);
  expect(navigator.close).not.toHaveBeenCalled();
  unmount();

  render(<Paywall {...props} />);
  fireEvent.click(screen.getByRole('button', { name: 'Close' }));
  expect(navigator.close).toHaveBeenCalledTimes(1);
  expect(goOn).toHaveBeenCalledTimes(2);
});

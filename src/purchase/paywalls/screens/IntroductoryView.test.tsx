/*
 * Renders the introductory offer for a newcomer whose sale has already ended, and checks the
 * prices it states and what its buttons do. beforeEach sets up the session user and the flag; open
 * then builds the product, imports the view and renders it with the shared mocks.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { EventBus } from '@/core/EventBus';
import { RemoteConfigManager } from '@/core/RemoteConfigManager';
import { session } from '@/core/session/state';
import { loadStrings } from '@/i18n/Strings';
import { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import { IAPProductItem } from '../../state/IAPProductItem';

jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
);

/**
 * The {0} marks are filled with prices. iap_hint begins with 'Then' so that its price can be told
 * from the main one.
 */
const texts = { title: 'For you', price: '{0}', iap_hint: 'Then {0}', cta: 'Start' };
const dismiss = jest.fn();
const purchase = jest.fn(async () => {});
const navigator = { close: jest.fn() } as unknown as jest.Mocked<Navigator>;

async function open(price: number, first?: { price: number; text: string }) {
  const money = { priceText: `₩${price}`, currency: 'KRW', currencySymbol: '₩' };
  // Without 'first' the product has no introductory price.
  const product = { id: 'v4', price, ...money, introductoryPrice: first };
  const item = new IAPProductItem('membership', { id: 'v4' }, product);
  const { default: Offer } = await import('./IntroductoryView');
  const props = { item, navigator, purchase, dismiss };
  return { item, ...render(<Offer {...props} />) };
}

beforeEach(async () => {
  await loadStrings('en');
  // Assigned at time 0 with a limit of 60, the offer is long over whenever the test runs.
  const ended = { enabled: true, assigned_at: 0, time_limit: 60, orlem_aurix: texts };
  session.user = Object.assign(new User(), { iapIntroductoryConfigV3: ended });
  jest.spyOn(RemoteConfigManager.sharedInstance(), 'isNewNewbiePaywall').mockReturnValue(true);
});

// 9,900 instead of 12,900 saves 3,000 / 12,900, about 23%. Without an introductory price just the
// full price is named, and with a full price of 0 no percentage may appear, as there is nothing to
// divide by.
it.each([
  [12_900, { price: 9_900, text: '₩9,900' }, ['23% Off', '₩9,900']],
  [12_900, undefined, ['₩12900']],
  [0, { price: 9_900, text: '₩9,900' }, ['₩9,900']],
])('of %d says what the first month costs and saves, if anything', async (price, first, said) => {
  const { container } = await open(price, first);
  // Collects percentages and prices in order of appearance, skipping a price after 'Then '. The
  // optional minus sign would expose a negative saving.
  expect(container.textContent?.match(/-?\d+% Off|(?<!Then )₩[\d,]+/g)).toEqual(said);
});

it('sells on when the time is over, and is closed as it came', async () => {
  const rated = jest.fn();
  const subscription = EventBus.addListener('ActivityEnded', rated);
  const { item } = await open(12_900, { price: 9_900, text: '₩9,900' });
  // The ended sale changes the timer's text, but the offer can still be bought.
  expect(screen.getByRole('timer').textContent).toBe('The limited sale will expire soon.');
  fireEvent.click(screen.getByRole('button', { name: 'Start' }));
  expect(purchase).toHaveBeenCalledWith(item, undefined);
  fireEvent.click(screen.getByRole('button', { name: 'Close' }));
  // Closing must send ActivityEnded, close the navigator and call dismiss, each exactly once.
  expect([rated, navigator.close, dismiss].map((done) => done.mock.calls.length)).toEqual([
    1, 1, 1,
  ]);
  // The listener sits on the shared EventBus and would outlive this test.
  subscription.remove();
});

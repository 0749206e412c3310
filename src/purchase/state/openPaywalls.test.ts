/*
 * Checks that a paywall may remove itself while all are being closed, and again afterwards,
 * without taking another off the list.
 */
import type { Navigator } from '@/platform/navigator/types';
import { addPaywall, closePaywalls } from './openPaywalls';

it('still closes the others when one has left twice', () => {
  const navigator = {} as Navigator;
  const close = jest.fn();
  addPaywall({ navigator, close });
  const leave = addPaywall({ navigator, close: () => leave() });
  closePaywalls();
  leave();
  closePaywalls();
  expect(close).toHaveBeenCalledTimes(2);
});

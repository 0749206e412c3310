/*
 * Checks that asking for cans twice at once, or again while their store is open, adds a single
 * entry above the main screen. The mocked products count as loaded, though the list is empty.
 */
import { session } from '@/core/session/state';
import { User } from '@/models/User';
import { entriesOf } from '@/platform/navigator/layers';
import {
  closeTop,
  getLayers,
  navigatorOf,
  startSingleScreen,
} from '@/platform/navigator/navigator';
import { IAPManager } from './IAPManager';
import { showCans } from './showPaywall';

it('opens one store for cans, however often it is asked for', async () => {
  jest.spyOn(IAPManager, 'isPurchaseReady').mockReturnValue(true);
  jest.spyOn(IAPManager, 'coinItems').mockReturnValue([]);
  session.user = new User();
  startSingleScreen({ screen: 'views.Main' });
  const id = getLayers().stacks[0]?.id ?? 0;
  const navigator = navigatorOf(id, id);

  await Promise.all([showCans(navigator, 'from_calling'), showCans(navigator, 'from_calling')]);
  await showCans(navigator, 'from_calling');
  expect(entriesOf(getLayers())).toHaveLength(2);

  // With the main screen on top again the store may reopen, which makes two entries once more.
  closeTop();
  await showCans(navigator, 'from_calling');
  expect(entriesOf(getLayers())).toHaveLength(2);
});

/*
 * Checks that `visitMember` acts on an answer only if the same screen is still in view and no
 * later visit has begun.
 */
import { ApiClient } from '@/api/ApiClient';
import { User } from '@/models/User';
import { startSingleScreen, topNavigator } from '@/platform/navigator/navigator';
import type { Navigator } from '@/platform/navigator/types';
import { visitMember } from './visitMember';

const push = jest.fn();
const navigator = { push } as unknown as Navigator;
beforeEach(() => {
  push.mockClear();
  jest
    .spyOn(ApiClient.sharedInstance(), 'fetchProfessionUser')
    .mockImplementation(async (id) => Object.assign(new User(), { id }));
});

it('leads nowhere when the member has gone on meanwhile', async () => {
  startSingleScreen({ screen: 'views.Main' });
  // Not awaited yet, so that the screen changes before the answer is handled.
  const visit = visitMember(7, navigator);
  topNavigator().push({ screen: 'views.StoreView' });
  await visit;
  expect(push).not.toHaveBeenCalled();
});

it('leads once, to the last one who was pressed', async () => {
  // All three start before the first answer is handled, so the two visits to 7 find that they are
  // outdated.
  await Promise.all([7, 7, 8].map((id) => visitMember(id, navigator)));
  expect(push.mock.calls.map(([{ passProps }]) => passProps.userId)).toEqual([8]);
});

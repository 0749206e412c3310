/*
 * Renders the card of member 9 in a room hosted by user 7, seen by user 1, with the service
 * mocked. The first test holds the profile back to compare the card before and after loading; the
 * others check the block button that a host gets.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { ApiClient } from '@/api/ApiClient';
import { createSlice } from '@/core/createSlice';
import { session } from '@/core/session/state';
import { loadStrings } from '@/i18n/Strings';
import { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import { type LiveRoom, RoomCore } from '../room/Room';
import { RoomProvider } from '../room/useRoom';
import MemberCard from './MemberCard';

jest.mock('react-native-safe-area-context', () => ({ useSafeAreaInsets: () => ({ bottom: 0 }) }));

const client = ApiClient.sharedInstance();
const followUser = jest.spyOn(client, 'followUser').mockResolvedValue({});
/**
 * Shared by all tests and not reset between them, so each row below sets both lists before it
 * renders.
 */
const barred = createSlice({ blockList: [] as number[], blockListByAdmin: [] as number[] });
const followHost = jest.fn();

async function open(isHost: boolean) {
  await loadStrings('en');
  const host = Object.assign(new User(), { id: 7, name: 'Mina' });
  const room = new RoomCore({ user: host, isHost }, {} as Navigator) as LiveRoom;
  // A bare RoomCore lacks the parts that features add, so the ones used here are put in by hand.
  Object.assign(room, { messages: { barred }, hostInfo: { followHost } });
  await act(async () => {
    render(
      <RoomProvider value={room}>
        <MemberCard id={9} name="Theo" fromViewers close={() => {}} />
      </RoomProvider>,
    );
  });
}
const button = (name: string) => screen.getByRole('button', { name });

beforeEach(() => {
  session.user = Object.assign(new User(), { id: 1 });
  // Badges fail in every test, so each also shows that the card works without them.
  jest.spyOn(client, 'fetchHonorBadges').mockRejectedValue(new Error('no badges today'));
});

it('shows at once who it is, and follows only them', async () => {
  // Keeps the promise's resolver, so the test decides when the profile arrives.
  let come = (_: User) => {};
  const answer = new Promise<User>((resolve) => {
    come = resolve;
  });
  jest.spyOn(client, 'fetchProfessionUser').mockReturnValue(answer);
  await open(false);
  expect(screen.getByRole('heading').textContent).toBe('Theo');
  // Whether they are followed is not loaded yet.
  expect(button('Follow')).toHaveProperty('disabled', true);

  await act(async () => come(Object.assign(new User(), { id: 9, name: 'Theo', followed: false })));
  await act(async () => void fireEvent.click(button('Follow')));
  expect(followUser.mock.calls.map(([sent]) => sent)).toEqual([{ other_user_id: 9 }]);
  // Member 9 isn't the host, so the follow must go to the service and not through the room's
  // hostInfo.
  expect(followHost).not.toHaveBeenCalled();
  expect(button('Following')).toHaveProperty('disabled', true);
});

// The columns are the button's text, the two block lists and whether the button is disabled. An
// entry in blockListByAdmin wins over the same one in blockList and can't be undone here.
it.each([
  ['Block', [], [], false],
  ['Unblock', [9], [], false],
  ['Permanent Block', [9], [9], true],
])('offers a host "%s"', async (name, blockList, blockListByAdmin, isFixed) => {
  jest.spyOn(client, 'fetchProfessionUser').mockResolvedValue(Object.assign(new User(), { id: 9 }));
  barred.change({ blockList, blockListByAdmin });
  await open(true);
  expect(button(name)).toHaveProperty('disabled', isFixed);
});

/*
 * Renders the contest menu for a host with given seconds on air, and checks whether random
 * matching can be pressed. The room is a real core whose clock, missions and pairing are replaced
 * by small slices.
 */
import { render, screen } from '@testing-library/react';
import { createSlice } from '@/core/createSlice';
import { session } from '@/core/session/state';
import { loadStrings } from '@/i18n/Strings';
import { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import { type LiveRoom, RoomCore } from '../room/Room';
import { RoomProvider } from '../room/useRoom';
import PKMenu from './PKMenu';

jest.mock('react-native-safe-area-context', () => ({ useSafeAreaInsets: () => ({ bottom: 0 }) }));

// Seconds from an earlier run count too: 540 + 60 reaches the 600 needed, just as 0 + 600 does,
// while 599 stays one short.
it.each([
  [0, 599, false],
  [0, 600, true],
  // Their app has ended, and they are back.
  [540, 60, true],
])(
  'lets a host compete after ten minutes on air: %s s and %s s',
  async (earlierSeconds, seconds, may) => {
    await loadStrings('en');
    session.user = new User();
    const room = new RoomCore({ user: new User(), isHost: true }, {} as Navigator) as LiveRoom;
    Object.assign(room, {
      clock: createSlice({ seconds }),
      missions: { tally: createSlice({ earlierSeconds }) },
      pk: { pairing: createSlice({ onPKRandomMatch: false }) },
    });
    render(
      <RoomProvider value={room}>
        <PKMenu close={() => {}} />
      </RoomProvider>,
    );
    expect(screen.getByRole('button', { name: 'Random matching' })).toHaveProperty(
      'disabled',
      !may,
    );
  },
);

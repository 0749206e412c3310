import { session } from '@/core/session/state';
import { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import { type LiveRoom, RoomCore } from '../room/Room';
import { createMessages } from './createMessages';

const mockSent: object[] = [];
jest.mock('@/realtime/FirebaseManager', () => ({
  FirebaseManager: {
    sharedInstance: () => ({ sendRealTimeMessage: async (sent: object) => mockSent.push(sent) }),
  },
}));

it('shows the member their words at once, and the room as soon as there is one', () => {
  session.user = Object.assign(new User(), { id: 7, name: 'Sam' });
  const room = new RoomCore({ user: session.user, isHost: true }, {} as Navigator) as LiveRoom;
  const messages = createMessages(room);
  expect(messages.sendTextMessage('Good evening')).toBe(true);
  expect(messages.lines.get().at(-1)?.text).toBe('Good evening');
  expect(mockSent).toEqual([]);

  room.about.change({ phase: 'open', roomHistoryId: 8 });
  messages.sendTextMessage('Who is here?');
  expect(mockSent).toMatchObject([
    { text: 'Good evening', room_id: 8 },
    { text: 'Who is here?', room_id: 8 },
  ]);
  room.close();
});

/*
 * Queues members who join with an animation, and gives each a turn of 3.5 seconds. Those without
 * an animation's `url` are passed over.
 */
import type { Speaker } from '@/realtime/Speaker';
import type { LiveRoom } from '../room/Room';
import { createTurns } from '../state/createTurns';

declare module '../room/Room' {
  interface RoomParts {
    userJoins: ReturnType<typeof createUserJoins>;
  }
}

const GREETING_MS = 3_500;

/** Announces members with a join effect, one after the other. */
export function createUserJoins(room: LiveRoom) {
  const turns = createTurns<Speaker>(room, () => GREETING_MS);
  room.messages.play('join', ({ user }) => {
    if (user?.join_effect_animation?.url) turns.add(user);
  });
  // The turns hold members, not messages, hence the wrapping for `isHidden`.
  room.messages.onHidden(() => turns.keepOnly((user) => !room.messages.isHidden({ user })));
  return turns;
}

import { type Member, shownFace } from '../world/Member';
import type { Room } from '../world/Rooms';
import type { World } from '../world/World';
import { memberRecord } from './member';

const MASK = '＊';

/** What the lines of a stranger carry. The id is no member's, and another one in each room. */
export const strangerSender = (room: Room, { name, gender }: Member) => ({
  id: -room.id,
  name: MASK.repeat(name?.length ?? 0),
  gender,
});

/**
 * A member as somebody sees them who writes with them and does not know them yet. Nothing in it leads to their profile:
 * neither an id, nor the address of their picture, nor a distance so exact that one could look for it among others.
 */
export function strangerRecord(world: World, room: Room, viewer: Member, member: Member) {
  const { age, distance } = memberRecord(world, viewer, member);
  const face = shownFace(member);
  return {
    ...strangerSender(room, member),
    age,
    distance: distance && Math.round(distance),
    clear_picture: face && { thumb: { url: world.files.blurred(face, room.id) } },
  };
}

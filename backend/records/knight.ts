import type { Knighthood } from '../world/Knights';
import type { Member } from '../world/Member';
import type { World } from '../world/World';
import { memberRecord } from './member';

/** A knight as others see them, with what they paid. */
export function knightRecord(world: World, viewer: Member, { knight, price }: Knighthood) {
  const { id, name, gender, age, profile_picture } = memberRecord(world, viewer, knight);
  return { id, name, gender, age, profile_picture, price };
}

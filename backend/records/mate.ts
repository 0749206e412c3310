import type { Mate } from '../world/Mates';
import type { Member } from '../world/Member';
import type { World } from '../world/World';
import { memberRecord } from './member';

const UNDECIDED = 1;
const WAITING = 2;
const NO_MATCH = 4;
const FRIENDS = 7;

/** A match as one of the two sees it. After both said yes it goes on without a limit. */
export function mateRecord(world: World, mate: Mate, me: Member) {
  const success = world.mates.success(mate);
  const partner = memberRecord(world, me, world.mates.other(mate, me));
  const waiting = mate.decisions.has(me) ? WAITING : UNDECIDED;
  return {
    id: mate.id,
    state: success ? 1 : 0,
    match_state: success === undefined ? waiting : success ? FRIENDS : NO_MATCH,
    is_friend: success === true,
    is_call: mate.members[0] === me,
    connection: 'agora',
    roomname: mate.roomname,
    created_at: world.clock.text(mate.at),
    user: partner,
    other: partner,
  };
}

/** The same in the record of matches. Somebody whom the member has not answered there may have become a friend since. */
export function listedMate(world: World, mate: Mate, me: Member) {
  const record = mateRecord(world, mate, me);
  return world.rooms.areFriends(...mate.members) ? { ...record, match_state: FRIENDS } : record;
}

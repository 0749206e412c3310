import type { Member } from '../world/Member';
import type { World } from '../world/World';

export type Right = 'speak' | 'listen';

/** What the member may do in a voice channel: its call, match or live room decides. Strangers may nothing. */
export function channelRight(world: World, member: Member, channel: string): Right | undefined {
  const call = world.calls.all.find(({ roomname }) => roomname === channel);
  if (call) {
    const isParty = call.caller === member || call.callee === member;
    return isParty && !call.endedAt ? 'speak' : undefined;
  }
  const mate = world.mates.all.find(({ roomname }) => roomname === channel);
  if (mate) return mate.members.includes(member) ? 'speak' : undefined;

  const stream = world.streams.onAir.find(({ roomname }) => roomname === channel);
  if (!stream) return undefined;
  if (stream.host === member || stream.speakers.has(member)) return 'speak';
  const isGuest = [...stream.audience.values()].includes(member);
  return isGuest && !world.relations.has('block', stream.host, member) ? 'listen' : undefined;
}

import type { Member } from '../world/Member';
import { isBanned, mayMeet } from '../world/meeting';
import { isListening } from '../world/Streams';
import type { World } from '../world/World';

/** The members who may speak in a voice channel, which belongs to a call, a match or a live room. */
export function speakersIn(world: World, channel: string): readonly Member[] {
  const { calls, mates, streams } = world;
  const named = ({ roomname }: { roomname: string }) => roomname === channel;
  const call = calls.all.find(named);
  if (call) return call.endedAt ? [] : [call.caller, call.callee];
  const stream = streams.onAir.find(named);
  if (stream) return [stream.host, ...stream.speakers];
  const mate = mates.all.find(named);
  return mate && mayMeet(world, ...mate.members) ? mate.members : [];
}

/** The member's right in the channel; strangers have none. */
export function channelRight(
  world: World,
  member: Member,
  channel: string,
): 'speak' | 'listen' | undefined {
  if (isBanned(member)) return undefined;
  if (speakersIn(world, channel).includes(member)) return 'speak';
  const stream = world.streams.onAir.find(({ roomname }) => roomname === channel);
  return stream && isListening(stream, member) ? 'listen' : undefined;
}

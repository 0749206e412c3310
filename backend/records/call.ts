/*
 * Builds what a device needs to show a conversation and enter its voice channel: for a call, for a
 * host's own live room, and for a room without a call. The first two carry a key from voiceToken,
 * which runs out a day after the record is made; the quiet record has none. A call's record is
 * made from one member's view, so the two sides get different ones.
 */
import { DAY } from '@/core/time/units';
import type { Call } from '../world/Calls';
import type { Member } from '../world/Member';
import { isOfFriends, type Room } from '../world/Rooms';
import type { Stream } from '../world/Streams';
import type { World } from '../world/World';
import { memberRecord } from './member';
import { partnerRecord, roomHead } from './room';

/**
 * voiceToken gives the speaker's role unless told otherwise, so whoever is only to listen must be
 * given LISTENER explicitly.
 */
export const SPEAKER = 1;
export const LISTENER = 2;

/** The key to a voice channel for a device. The relay knows the member by the same token. */
export const voiceToken = (world: World, member: Member, role = SPEAKER) => ({
  token: member.token,
  type: 'rtc',
  role,
  project_id: 'local',
  expires_at: world.clock.text(world.clock.now() + DAY),
});

export function callRecord(world: World, call: Call, me: Member) {
  // Called below without its clock, so text must not depend on this.
  const { text } = world.clock;
  // Stays undefined while the call goes on, which leaves all the ending times below unset.
  const ended = call.endedAt && text(call.endedAt);
  // With a price of 10, is_pro_chargeable is true for both sides, but is_pro only for the one who
  // does not pay. An end after an answer is a hangup_time, one without an answer a stop_time; a
  // declined call has decline_time beside it.
  return {
    ...roomHead(world, call.room, me),
    other: memberRecord(world, me, world.calls.other(call, me)),
    is_pro: call.price > 0 && call.payer !== me,
    is_pro_chargeable: call.price > 0,
    valid_call_coupon: Boolean(call.coupon),
    friend_success: isOfFriends(call.room),
    is_random_text_room_call: call.room.kind === 'random_text',
    call: {
      id: call.id,
      room_type: call.video ? 'video_call' : 'call',
      roomname: call.roomname,
      connection: 'agora',
      price: call.price,
      call_time: text(call.placedAt),
      accept_time: call.answeredAt && text(call.answeredAt),
      decline_time: call.ending === 'decline' ? ended : undefined,
      ...(call.answeredAt ? { hangup_time: ended } : { stop_time: ended }),
    },
    agora: voiceToken(world, me),
  };
}

/** A host's own live room, in the same form. */
export const streamCallRecord = (world: World, stream: Stream) => ({
  id: stream.id,
  mode: 'professional',
  other: memberRecord(world, stream.host, stream.host),
  region_id: stream.host.favor_languages[0],
  share_id: stream.id,
  rtm_config: { send: ['firebase'], listen: ['firebase'] },
  call: { id: stream.id, room_type: 'call', roomname: stream.roomname, connection: 'agora' },
  agora: voiceToken(world, stream.host),
});

/** A room with a member, without a call. */
export const quietCallRecord = (world: World, room: Room, me: Member) => ({
  ...roomHead(world, room, me),
  other: partnerRecord(world, room, me),
});

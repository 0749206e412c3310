/*
 * Runs calls between two members, and the listening side of live streams. A call goes from `place`
 * through `answers` and the regular `ticks` to one of the `ends`, and `callOf` finds it again at
 * each later step by its id and the member. Price, coupon and device are handed over when it is
 * placed; a coupon may still join when it is answered. Streams use the same family of routes:
 * listeners join, report and leave, and `changeLiveRole` moves members on and off the air.
 */
import type { calls as family } from '@/api/routes/calls';
import type { ApiRequest, HandlersFor } from '../http/ApiRequest';
import { callRecord, LISTENER, SPEAKER, streamCallRecord, voiceToken } from '../records/call';
import { memberRecord } from '../records/member';
import { otherIn } from '../records/room';
import type { Call } from '../world/Calls';
import { mayMeet, refuseApart, takesCalls } from '../world/meeting';
import { rememberVisit } from '../world/missions';
import { sum } from '../world/Payouts';
import { Refusal } from '../world/Refusal';
import { isAnonymous, type Room } from '../world/Rooms';
import { tooFewCans } from '../world/refusals';
import { isListening } from '../world/Streams';
import { roomOnAir } from './roomOnAir';

const callOf = ({ world, me, id }: ApiRequest): Call => world.calls.of(me, id);

/** Ends a call in the way that the member's button says. */
export const ends =
  (ending: 'decline' | 'stop' | 'hangup') =>
  (request: ApiRequest): void => {
    const call = callOf(request);
    // Another phone of the member was faster.
    if (ending === 'decline' && call.answeredAt) return;
    request.world.calls.end(call, request.me, ending, request.device);
  };

/**
 * Only the callee can answer. The checks run before `calls.answer`, so a refused attempt never
 * marks the call as answered.
 */
export const answers = (request: ApiRequest): void => {
  const { me, text, device } = request;
  const { calls, coupons } = request.world;
  const call = callOf(request);
  // Taken means answered on another device of the callee. The same device may repeat its answer,
  // and then skips the payment below because `answeredAt` is set.
  const isTaken = call.answeredAt && call.devices.get(me) !== device;
  if (call.endedAt || isTaken || me !== call.callee)
    throw new Refusal({ en: 'This call has ended.', zh: '通話已結束。', ko: '통화가 끝났어요.' });
  // A phone that has missed the answer asks again.
  if (call.price > 0 && call.payer === me && !call.answeredAt) {
    // If the host is calling, `place` has looked for no coupon, since the caller doesn't pay. The
    // callee's is looked for here, and one already on the call is kept.
    call.coupon ??= coupons.valid(me, text('coupon_id'), call.caller);
    // Without a coupon the member must have the price of one minute: at a price of 20, 19 cans are
    // too few. The call is ended before the refusal, so that it doesn't stay open.
    if (!call.coupon && me.coin < call.price) {
      calls.end(call, me, 'decline', device);
      throw tooFewCans();
    }
  }
  calls.answer(call, me, device);
};

/** A device's report every half minute of a call. */
export const ticks = (request: ApiRequest) => ({
  stop: request.world.calls.charge(callOf(request)),
  coin: request.me.coin,
});

/**
 * Opens a stream for a studio and places a call in any other room. All refusals come before
 * `calls.place`, so a refused request leaves no call behind.
 */
export function place({ world, me, flag, text, device }: ApiRequest, room: Room) {
  if (room.kind === 'studio') {
    return streamCallRecord(world, world.streams.open(me, room.topic ?? ''));
  }
  const callee = otherIn(room, me);
  if (room.members.length !== 2 || isAnonymous(room))
    throw new Refusal({
      en: 'Nobody can be called here.',
      zh: '這裡無法撥打電話。',
      ko: '여기서는 전화할 수 없어요.',
    });
  refuseApart(world, me, callee);
  if (room.host === callee && !takesCalls(world, callee))
    throw new Refusal({
      en: 'This host is not taking calls right now.',
      zh: '對方現在不接電話。',
      ko: '상대방이 지금은 전화를 받지 않아요.',
    });
  // The service says no more of a member on another line.
  if (world.calls.current(callee)) return { success: true };
  const video = flag('is_video_call');
  const { host } = room;
  // The room's host sets the price, with separate rates for voice and video. No host or no rate
  // makes the call free.
  const rate = video ? host?.angel_video_price_per_min : host?.angel_price_per_min;
  const price = rate ?? 0;
  // A host who calls pays nothing, yet the price stays in the terms, and `answers` then asks the
  // callee for it. At a rate of 30, a guest with 25 cans needs a coupon to call, while the host
  // needs neither.
  const isPaidByMe = price > 0 && host !== me;
  const coupon = isPaidByMe ? world.coupons.valid(me, text('coupon_id'), callee) : undefined;
  if (isPaidByMe && me.coin < price && !coupon) throw tooFewCans();
  const terms = { video, price, coupon, device };
  return callRecord(world, world.calls.place(room, me, callee, terms), me);
}

/** Ends the call that an earlier run of the app left open here. One that still rings may have started the app. */
const hangUpOld = ({ world, me, device }: ApiRequest): void => {
  const call = world.calls.current(me);
  // A call that the member has on another device goes on.
  if (!call || call.devices.get(me) !== device) return;
  if (call.answeredAt) world.calls.end(call, me, 'hangup');
  else if (call.caller === me) world.calls.end(call, me, 'stop');
};

export const calls: HandlersFor<typeof family> = {
  roomHistoriesCall: (request) => place(request, request.world.rooms.of(request.me, request.id)),
  roomHistoriesShow: (request) => callRecord(request.world, callOf(request), request.me),
  roomHistoriesAnswer: answers,
  roomHistoriesDecline: ends('decline'),
  roomHistoriesStop: ends('stop'),
  roomHistoriesHangup: ends('hangup'),
  roomHistoriesRecord: ticks,
  roomHistoriesRecordAngel: ticks,
  roomHistoriesAngelEarning: (request) => {
    const call = callOf(request);
    // Charges first, so that the minutes due by now are in the book before they are summed up.
    request.world.calls.charge(call);
    const { payer, answeredAt } = call;
    // Whoever pays earns nothing, and before the answer nobody does.
    if (payer === request.me || !answeredAt) return { earning: 0, other_coin: 0 };
    // A host's app ends a call whose earnings stand still.
    if (request.world.calls.isInterrupted(call)) return {};
    // The book holds the member's earnings from elsewhere too, so only lines of this very call
    // count. Lines of 6 and 6 for it and 10 for another give 12.
    const minutes = request.world.book.earnedBy(request.me).filter((line) => line.call === call);
    return { earning: sum(minutes.map(({ catnip }) => catnip)), other_coin: payer.coin };
  },
  // Looks the call up and keeps nothing of the feedback.
  sendCallQualityFeedback: (request) => void callOf(request),
  recordRoomCallTime: ({ world, me, text }) => void world.calls.of(me, text('room_history_id')),
  fetchLiveToken: ({ world, me, id }) => {
    // The id may belong to a stream or to a call. If no stream has it, it must get through
    // `calls.of` before a token is made.
    const stream = world.streams.all.find((candidate) => String(candidate.id) === id);
    if (!stream) world.calls.of(me, id);
    // Only somebody in a stream who is neither its host nor one of its speakers gets the
    // listener's role. Both sides of a call speak.
    const role = stream && stream.host !== me && !stream.speakers.has(me) ? LISTENER : SPEAKER;
    return { agora: voiceToken(world, me, role) };
  },
  hangupOngoingCalls: hangUpOld,
  hangupOngoingFriendsCalls: hangUpOld,
  changeLiveRole: ({ world, me, id, list, number }) => {
    const stream = world.streams.withId(id);
    // Admins may change roles in any stream as its host may.
    const isHost = stream.host === me || me.is_admin;
    const speaks = number('role') === SPEAKER;
    // Members whom the sender may not change are passed over silently, but a missing request to
    // speak ends the loop with a refusal. Changes made earlier in the list stay.
    for (const userId of list('user_ids')) {
      const member = world.members.withId(userId);
      // The microphone is the host's to give. Members may only step down by themselves.
      if (!member || !(isHost || (member === me && !speaks))) continue;
      // Only members who have asked are put on air.
      if (speaks && !stream.handsUp.has(member))
        throw new Refusal({
          en: 'This member has not asked.',
          zh: '對方沒有提出邀請。',
          ko: '상대방이 요청하지 않았어요.',
        });
      if (speaks) stream.speakers.add(member);
      else stream.speakers.delete(member);
    }
  },

  roomHistoriesListenHistoriesJoin: (request) => {
    const { world, me, id } = request;
    const stream = roomOnAir(request, id);
    // Joining comes first, because `endOtherVisits` needs the id of the new visit.
    const listenId = world.streams.join(stream, me);
    world.attendance.expect(stream, me);
    rememberVisit(world, me);
    // The other stream of the contest, or undefined if this one isn't in any.
    const rival = world.contests.of(stream)?.streams.find((one) => one !== stream);
    world.streams.endOtherVisits(me, listenId, rival);
    return {
      free_duration: 0,
      listen_history: { id: listenId },
      region_id: stream.host.favor_languages[0],
      agora: voiceToken(world, me, LISTENER),
    };
  },
  roomHistoriesListenHistoriesLeave: ({ world, me, id, number }) => {
    const stream = world.streams.withId(id);
    world.streams.leave(stream, me, number('listen_history_id'));
  },
  // Unlike `ticks` this charges nothing; it reports the member's cans and whether the stream has
  // ended.
  roomHistoriesListenHistoriesRecordAudience: ({ world, me, id }) => ({
    coin: me.coin,
    stop: world.streams.withId(id).endedAt !== undefined,
  }),
  fetchStreamerIdbyAudienceId: ({ world, me, member }) => {
    const viewer = member('user_id');
    // Whoever comes incognito is found by nobody.
    const stream = world.streams.onAir.find(
      (one) =>
        !viewer.hide_join_message &&
        isListening(one, viewer) &&
        [viewer, one.host].every((other) => mayMeet(world, me, other)),
    );
    // Without a match `host_user_id` is undefined, whether the viewer is incognito, listens
    // nowhere or is kept apart from the asker, so the answer doesn't tell which.
    return { ...memberRecord(world, me, viewer), host_user_id: stream?.host.id };
  },
};

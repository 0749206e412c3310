/*
 * Lets hosts who are on air find each other, start a contest and end it, and names a host's top
 * supporter. The contests live in `world.contests`, and the handlers turn members into their
 * streams before calling it. A contest comes about in two ways: by an invitation that the other
 * host accepts, or by a random search that is settled after a wait.
 */
import type { contests as family } from '@/api/routes/contests';
import type { ApiRequest, HandlersFor } from '../http/ApiRequest';
import { memberRecord } from '../records/member';
import { mayMeet } from '../world/meeting';
import { Refusal } from '../world/Refusal';
import { rivalFor } from '../world/rivalFor';
import type { Stream } from '../world/Streams';
import { supporters } from './rankings';

type Operations =
  | 'fetchPKStreamersList'
  | 'setOnStreamPKRandomMatch'
  | 'cancelStreamPKRandomMatch'
  | 'streamPKInvite'
  | 'streamPKResponseInvite'
  | 'getStreamPKmvp'
  | 'setStreamPKEnd';

/**
 * Throws when the member is not on air, so callers can use the result without a check.
 */
const ownStream = ({ world, me }: ApiRequest): Stream => {
  const stream = world.streams.of(me);
  if (!stream)
    throw new Refusal({
      en: 'Open your live room first.',
      zh: '請先開播。',
      ko: '먼저 방송을 시작해 주세요.',
    });
  return stream;
};

/** The contests between hosts. */
export const pk: HandlersFor<Pick<typeof family, Operations>> = {
  fetchPKStreamersList: ({ world, me, page, text }) => {
    // Undefined for a member who is not on air, who can still look through the list.
    const own = world.streams.of(me);
    // Names are lowercased too, so case does not matter. An empty keyword fits every name, but
    // hosts without a name are left out.
    const keyword = text('keyword').toLowerCase();
    const rooms = world.streams.onAir.filter(
      ({ host }) =>
        host !== me && mayMeet(world, me, host) && host.name?.toLowerCase().includes(keyword),
    );
    return {
      users: page(rooms, 30).map((stream) => {
        const { isOpen, seconds } = world.contests.invited(own, stream);
        return {
          ...memberRecord(world, me, stream.host),
          is_pk_ongoing: Boolean(world.contests.of(stream)),
          is_pk_invite: isOpen,
          pk_invite_seconds: seconds,
        };
      }),
    };
  },

  setOnStreamPKRandomMatch: (request) => {
    const { world } = request;
    const { contests, clock } = world;
    const stream = ownStream(request);
    contests.seek(stream);
    // The request is answered at once, and the search goes on until the wait is over.
    clock.after(world.loneWaitMs, () => {
      // The rival is chosen when the wait ends, not when it begins. The host may have given up in
      // the meantime, hence the second look at `isSeeking`.
      const rival = rivalFor(world, stream);
      if (contests.isSeeking(stream) && rival) contests.begin(rival, stream);
    });
    return { success: true };
  },
  cancelStreamPKRandomMatch: (request) => {
    request.world.contests.giveUp(ownStream(request));
    return { success: true };
  },

  streamPKInvite: (request) => {
    // The partner's room is checked before the member's own, so if neither is on air the refusal
    // speaks of the partner.
    const invited = request.world.streams.of(request.partner('user_id'));
    if (!invited)
      throw new Refusal({
        en: 'This streamer has left.',
        zh: '這位直播主已經離開了。',
        ko: '스트리머가 방송을 떠났어요.',
      });
    request.world.contests.invite(ownStream(request), invited);
  },
  streamPKResponseInvite: (request) => {
    const { world, partner } = request;
    const host = partner('user_id');
    world.contests.accept(ownStream(request), host, world.streams.of(host));
  },

  getStreamPKmvp: (request) => {
    const host = request.member('user_id');
    // Of several contests, the one last in the list counts.
    const contest = request.world.contests.all.findLast(({ streams }) =>
      streams.some((stream) => stream.host === host),
    );
    if (!contest) return undefined;
    const { startsAt, endsAt, streams } = contest;
    const room = streams.find((stream) => stream.host === host);
    // Only entries between the contest's start and end, in this host's room, are counted. Without
    // supporters the result is undefined, as it is without a contest.
    return supporters(request, host, request.world.book.between(startsAt, endsAt, room))[0];
  },
  setStreamPKEnd: ({ world, me, text }) => {
    world.contests.close(text('pk_id'), me);
    return { success: true };
  },
};

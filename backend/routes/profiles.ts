/*
 * Answers the app's requests for lists of members, for single profiles and for the rooms that are
 * on air. The choice of members comes from findMembers and the rules of meeting; the small helpers
 * here then wrap it as the app expects, users through one and hosts with their rooms through the
 * other. Opening a profile may also write a visit into the world's relations, which the list of
 * visitors reads back from the other side.
 */
import type { profiles as family } from '@/api/routes/profiles';
import type { ApiRequest, HandlersFor } from '../http/ApiRequest';
import { memberRecord } from '../records/member';
import { profileRecord } from '../records/profile';
import type { Member } from '../world/Member';
import { mayMeet, maySee, visibleTo } from '../world/meeting';
import { notThere } from '../world/refusals';
import {
  fitting,
  foundBy,
  hostsFor,
  onAir,
  pinned,
  records,
  roomRecords,
  speaksFor,
} from './findMembers';

const users = (request: ApiRequest, members: Member[]) => ({ users: records(request, members) });
const rooms = (request: ApiRequest, hosts: Member[]) => ({ users: roomRecords(request, hosts) });

/** Tells the member of the visit. To those whom they have blocked they do not exist. */
const show = ({ world, me, text }: ApiRequest, member: Member) => {
  // Members who are gone and members who may not be seen get the same refusal, so the answer does
  // not tell which it was.
  if (!world.members.has(member) || !maySee(world, member, me)) throw notThere();
  // A visit counts only if the app says where it came from, and nobody visits themselves.
  // fetchWhoViewsUList reads this relation.
  if (text('view_from') && member !== me) world.relations.set('view', me, member);
  return profileRecord(world, me, member);
};

/** The memberships that run. */
export const planOf = ({ membership }: Member) => {
  const { is_premium_aurix, is_premium, is_star_premium, is_match_premium } = membership;
  return { is_premium_aurix, is_premium, is_star_premium, is_match_premium };
};

export const profiles: HandlersFor<typeof family> = {
  fetchProfession: (request) => {
    const members = foundBy(request);
    // The total is that of the members found, whatever number of records goes into the answer.
    return { data: records(request, members), meta: { total: members.length } };
  },
  fetchProfessionUser: (request) => show(request, request.other),
  fetchProfessionUserByShareId: (request) =>
    show(request, request.world.streams.withId(request.id).host),
  fetchSearchUser: (request) => {
    const keyword = request.text('keyword').toLowerCase();
    // An id must match as a whole, a name in part: "12" finds member 12 and "Tom12", but not
    // member 123 by the number. An empty keyword finds nobody.
    const found = visibleTo(request.world, request.me).filter(
      ({ id, name }) =>
        keyword && (String(id) === keyword || name?.toLowerCase().includes(keyword)),
    );
    return users(request, found);
  },

  fetchProfessionAngel: (request) => users(request, hostsFor(request)),
  // For hosts: the members whom they may call. What these can pay is nobody else's business.
  fetchAngelTargetOnline: (request) => {
    const { world, me, page } = request;
    // Hosts are left out here. Spreading false adds no fields, so for a reader who is no host the
    // records come without coin and membership_info.
    const members = foundBy(request).filter(({ is_angel }) => !is_angel);
    return {
      users: page(members).map((member) => ({
        ...memberRecord(world, me, member),
        ...(me.is_angel && { coin: member.coin, membership_info: planOf(member) }),
      })),
    };
  },
  fetchCheapAngels: (request) =>
    users(
      request,
      hostsFor(request).sort((a, b) => a.angel_price_per_min - b.angel_price_per_min),
    ),
  fetchVideoAngels: (request) =>
    users(
      request,
      hostsFor(request).filter(({ allow_video_call }) => allow_video_call),
    ),
  fetchRecommendList: (request) => ({
    data: records(request, fitting(request.world, request.me)),
  }),
  // Visitors whom the member may no longer meet are dropped before paging, so that pages stay
  // full. Without a spotlight the flag is false.
  fetchWhoViewsUList: ({ world, me, page }) => ({
    data: page(world.relations.to('view', me).filter((visitor) => mayMeet(world, me, visitor))).map(
      (visitor) => ({
        ...memberRecord(world, me, visitor),
        is_from_spotlight_period: world.spotlights.of(me)?.visitors.has(visitor) ?? false,
      }),
    ),
  }),
  // Here is_premium is true as soon as one of the four plans runs, not just the plan of that name.
  fetchPromoteUserList: ({ world, me, page }) => ({
    data: page(visibleTo(world, me).filter(world.spotlights.running)).map((member) => ({
      ...memberRecord(world, me, member),
      is_premium: Object.values(planOf(member)).some(Boolean),
    })),
  }),
  fetchRecommendedForummers: (request) => {
    // A set, so that somebody with many posts is still listed once, in the order of visibleTo.
    const authors = new Set(request.world.forum.posts.map(({ author }) => author));
    return users(
      request,
      visibleTo(request.world, request.me).filter((member) => authors.has(member)),
    );
  },

  fetchProfessionStreamers: (request) => rooms(request, onAir(request)),
  fetchfollowingStreamers: (request) => {
    const { world, me } = request;
    return rooms(
      request,
      onAir(request).filter((host) => world.relations.has('follow', me, host)),
    );
  },
  fetchRecommendedSreamers: (request) =>
    roomRecords(request, onAir(request)).map((host) => ({
      recommended_streamer: { ...host, is_streaming: true },
    })),
  // First those whom the member understands.
  fetchRecommendStreamersList: (request) => {
    // Two filters keep the order within each group: of hosts A, B, C, D, of whom B and D are
    // understood, the list becomes B, D, A, C.
    const isUnderstood = speaksFor(request.me);
    const hosts = onAir(request);
    return rooms(request, [
      ...hosts.filter(isUnderstood),
      ...hosts.filter((host) => !isUnderstood(host)),
    ]);
  },
  fetchProfessionHotStreamers: (request) => rooms(request, onAir(request)),
  fetchProfessionGlobalStreamers: (request) => rooms(request, onAir(request)),
  fetchProfessionPinStreamers: (request) => rooms(request, pinned(request)),
  fetchVoiceRooms: (request) => rooms(request, onAir(request)),
  fetchJoinedUsers: (request) => {
    const { world, me, text } = request;
    const { audience } = world.streams.withId(text('room_history_id'));
    // Some come incognito.
    const listeners = [...new Set(audience.values())];
    // Those who hide their joining still see themselves in the list.
    return records(
      request,
      listeners.filter((one) => one === me || !one.hide_join_message),
    );
  },
};

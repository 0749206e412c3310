import type { profiles as family } from '@/api/routes/profiles';
import type { ApiRequest, HandlersFor } from '../http/ApiRequest';
import { profileRecord } from '../records/profile';
import type { Member } from '../world/Member';
import { Refusal } from '../world/Refusal';
import { filterOf, fitting, records, visibleTo } from './findMembers';

const hosts = (request: ApiRequest): Member[] =>
  fitting(request.world, request.me, filterOf(request)).filter(
    ({ is_angel, target_label }) =>
      is_angel && (!wantedLabel(request) || target_label === wantedLabel(request)),
  );
const wantedLabel = ({ text }: ApiRequest) => text('target_label').replace('all', '');

const onAir = ({ world, me, flag }: ApiRequest): Member[] =>
  world.streams.onAir
    .map(({ host }) => host)
    .filter((host) => !world.relations.has('block', host, me))
    .filter(
      (host) =>
        !flag('use_favor_languages') ||
        host.languages.some((language) => me.favor_languages.includes(language)),
    )
    .sort((a, b) => b.catnip - a.catnip);

const users = (request: ApiRequest, members: Member[]) => ({ users: records(request, members) });

/** Looking at a profile is told to its member. Who has blocked somebody is nobody to them. */
const show = ({ world, me, text }: ApiRequest, member: Member) => {
  if (world.relations.has('block', member, me)) throw new Refusal('This member does not exist.');
  if (text('view_from') && member !== me) world.relations.set('view', me, member);
  return profileRecord(world, me, member);
};

export const profiles: HandlersFor<typeof family> = {
  fetchProfession: (request) => {
    const members = fitting(request.world, request.me, filterOf(request));
    return { data: records(request, members), meta: { total: members.length } };
  },
  fetchProfessionUser: (request) => show(request, request.other),
  fetchProfessionUserByShareId: (request) =>
    show(request, request.world.streams.withId(request.id).host),
  fetchSearchUser: (request) => {
    const keyword = request.text('keyword').toLowerCase();
    const found = visibleTo(request.world, request.me).filter(
      ({ id, name }) =>
        keyword && (String(id) === keyword || name?.toLowerCase().includes(keyword)),
    );
    return users(request, found);
  },

  fetchProfessionAngel: (request) => users(request, hosts(request)),
  fetchAngelTargetOnline: (request) =>
    users(
      request,
      hosts(request).filter(({ callable }) => callable),
    ),
  fetchCheapAngels: (request) =>
    users(
      request,
      hosts(request).sort((a, b) => a.angel_price_per_min - b.angel_price_per_min),
    ),
  fetchVideoAngels: (request) =>
    users(
      request,
      hosts(request).filter(({ allow_video_call }) => allow_video_call),
    ),
  fetchRecommendList: (request) => ({
    data: records(request, fitting(request.world, request.me)),
  }),
  fetchWhoViewsUList: (request) => ({
    data: records(request, request.world.relations.to('view', request.me)),
  }),
  fetchPromoteUserList: (request) => ({
    data: records(
      request,
      visibleTo(request.world, request.me).filter(
        ({ boosted_until }) => (boosted_until ?? 0) > request.world.clock.now(),
      ),
    ),
  }),
  fetchRecommendedForummers: (request) => {
    const authors = new Set(request.world.forum.posts.map(({ author }) => author));
    return users(
      request,
      visibleTo(request.world, request.me).filter((member) => authors.has(member)),
    );
  },

  fetchProfessionStreamers: (request) => users(request, onAir(request)),
  fetchfollowingStreamers: (request) => {
    const { world, me } = request;
    return users(
      request,
      onAir(request).filter((host) => world.relations.has('follow', me, host)),
    );
  },
  fetchRecommendedSreamers: (request) =>
    records(request, onAir(request)).map((host) => ({
      recommended_streamer: { ...host, is_streaming: true },
    })),
  fetchRecommendStreamersList: (request) => users(request, onAir(request)),
  fetchProfessionHotStreamers: (request) => users(request, onAir(request)),
  fetchProfessionGlobalStreamers: (request) => users(request, onAir(request)),
  fetchProfessionPinStreamers: (request) => users(request, onAir(request).slice(0, 1)),
  fetchVoiceRooms: (request) => users(request, onAir(request)),
  fetchJoinedUsers: (request) => {
    const { audience } = request.world.streams.withId(request.text('room_history_id'));
    return records(request, [...audience.values()]);
  },
};

import type { contests as family } from '@/api/routes/contests';
import type { ApiRequest, HandlersFor } from '../http/ApiRequest';
import { memberRecord } from '../records/member';
import { KNIGHT_STEP } from '../world/Knights';
import type { Member } from '../world/Member';
import { Refusal } from '../world/Refusal';
import { monsters } from './monsters';
import { supporters } from './rankings';

const HISTORY = 20;
const INVITER_CANNOT = 2015;

/** Diamonds are promised once a signature comes back. */
const redeem = ({ world, me, text }: ApiRequest) => {
  if (!world.signs.use(me, text('sign'))) throw new Refusal('This signature has been used.');
};

const onAir = ({ world, me }: ApiRequest) => {
  if (!world.streams.of(me)) throw new Refusal('Open your live room first.');
  return { success: true };
};

export const contests: HandlersFor<typeof family> = {
  fetchPKStreamersList: ({ world, me, page, text }) => {
    const hosts = world.streams.onAir
      .map(({ host }) => host)
      .filter((host) => host !== me && host.name?.includes(text('keyword')));
    return {
      users: page(hosts, 30).map((host) => ({
        ...memberRecord(world, me, host),
        is_pk_ongoing: false,
        is_pk_invite: false,
        pk_invite_seconds: 0,
      })),
    };
  },
  setOnStreamPKRandomMatch: onAir,
  cancelStreamPKRandomMatch: onAir,
  streamPKInvite: (request) => void onAir(request),
  streamPKResponseInvite: ({ world, member }) => {
    if (!world.streams.of(member('user_id'))) {
      throw new Refusal('This streamer has left.', INVITER_CANNOT);
    }
  },
  getStreamPKmvp: (request) => supporters(request, request.member('user_id'))[0],
  setStreamPKEnd: ({ me }) => ({ success: Boolean(me) }),

  fetchRadioRoomKnightUserProfile: ({ world, me, member, number }) => {
    const host = member('user_id');
    const record = (knight: Member, price: number) => {
      const { id, name, gender, age, profile_picture } = memberRecord(world, me, knight);
      return { id, name, gender, age, profile_picture, price };
    };
    const current = world.knights.current(host);
    return {
      id: host.id,
      name: host.name,
      gender: host.gender,
      profile_picture: host.profile_picture,
      current_knight: current && record(current.knight, current.price),
      knight_expired_at: current && world.clock.text(current.until),
      knight_histories: world.knights
        .of(host)
        .slice(0, number('limit') || HISTORY)
        .map(({ knight, price }) => record(knight, price)),
      knight_price: world.knights.nextPrice(host),
      knight_price_tolerance: KNIGHT_STEP,
    };
  },
  postKnightAmount: ({ world, me, member, number }) =>
    world.knights.bid(member('user_id'), me, number('price')),

  ...monsters,

  fetchDiamondMissionSign: ({ world, me }) => ({ sign: world.signs.issue(me) }),
  streamerDiamondMission: redeem,
  interactDiamondMission: redeem,
};

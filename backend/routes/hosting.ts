/*
 * Handles what hosts and administrators do with live rooms, along with flying comments, games and
 * channels. A room is found by the id sent with the request or by its host, and the helpers
 * ownStream and administrator throw before anything is changed. Settings are written straight onto
 * the member or the stream, which the rest of the world shares. The start and end of a call are
 * not steps here: toggleStream only confirms.
 */
import type { hosting as family } from '@/api/routes/hosting';
import { MINUTE } from '@/core/time/units';
import { LONGEST_CHOICE, LONGEST_INTRO } from '@/models/lengths';
import type { ApiRequest, HandlersFor } from '../http/ApiRequest';
import { flyingBullet } from '../records/bullet';
import { streamCallRecord, voiceToken } from '../records/call';
import { memberRecord } from '../records/member';
import { bullets, vipPrivileges } from '../world/prices';
import { Refusal } from '../world/Refusal';
import { notThere, notYours, roomEnded } from '../world/refusals';
import { refuseEnded, type Stream } from '../world/Streams';
import { accepted } from './accepted';
import { grabRedEnvelope, sendRedEnvelope } from './envelopes';
import { roomOnAir } from './roomOnAir';

/**
 * Finds the room without asking whose it is. Handlers that change something must check that
 * themselves or use ownStream.
 */
const streamOf = ({ world, text }: ApiRequest): Stream =>
  world.streams.withId(text('room_history_id'));

/** The member's own room; administrators may act in every one. */
const ownStream = (request: ApiRequest): Stream => {
  const stream = streamOf(request);
  if (stream.host !== request.me && !request.me.is_admin) {
    throw notYours();
  }
  return stream;
};

/**
 * Returns nothing and works by throwing, so it has to be called before the handler acts.
 */
const administrator = ({ me }: ApiRequest) => {
  if (!me.is_admin) throw notYours();
};

/**
 * Three hours, for when a request names no duration.
 */
const RANK_MINUTES = 180;

export const hosting: HandlersFor<typeof family> = {
  // A live room begins with its call.
  toggleStream: () => ({ success: true }),
  endStream: (request) => request.world.streams.end(ownStream(request)),
  toggleAngelPeepMode: ({ flag, me }) => {
    me.is_peep_free_call = flag('toggle');
    return { success: true, peep_mode: me.is_peep_free_call };
  },
  setStreamOrAngelCategory: ({ me, text, flag }) => {
    // One field serves two settings: is_angel decides which of them the text goes to, and the
    // other stays as it is.
    const subject = text('category', LONGEST_CHOICE);
    if (flag('is_angel')) me.angel_category = subject;
    else me.category = subject;
  },
  /** Whether a device of the host's is there says the room's node. */
  fetchBroadcastingStatus: ({ world, me }) => {
    // Without a running stream the answer is undefined, not an object with empty fields.
    const stream = world.streams.of(me);
    return stream && { peep_room_history_id: stream.id, peep_roomname: stream.roomname };
  },
  rejoinLastStream: (request) => {
    const { world, me } = request;
    // ownStream would not do here, because it also lets administrators in, and they must not get
    // the host's voice access.
    const stream = streamOf(request);
    // The reply lets a device speak as the host.
    if (stream.host !== me) throw notYours();
    refuseEnded(stream);
    // They read what was said meanwhile.
    world.events.emit('audience', { stream });
    // Only these parts of the call's record are passed on, next to the host's own member record.
    const { region_id, rtm_config, agora } = streamCallRecord(world, stream);
    return { ...memberRecord(world, me, me), region_id, rtm_config, agora };
  },
  killStream: (request) => {
    administrator(request);
    // The room is found by its host. If that member is not live, nothing happens and the request
    // still succeeds.
    const stream = request.world.streams.of(request.other);
    if (stream) request.world.streams.end(stream);
  },

  sendRedEnvelope,
  grabRedEnvelope,
  sendBulletComment: (request) => {
    const { world, me, text, input } = request;
    const stream = roomOnAir(request);
    const bullet = bullets.find(({ bullet_type }) => bullet_type === text('bullet_type'));
    if (!bullet) throw notThere();
    const { bullet_comment, free_bullet_comment } = vipPrivileges;
    const isNoble = bullet.category === 'vip';
    // The VIP level is checked before the payment, and only for comments of the VIP kind.
    if (isNoble && me.vip_badge_level < bullet_comment.vip)
      throw new Refusal({
        en: 'Your VIP level does not allow this comment.',
        zh: '你的 VIP 等級還不能發送這種彈幕。',
        ko: '지금 VIP 레벨로는 이 플로팅 댓글을 보낼 수 없어요.',
      });
    // Each kind of comment has its own length limit, so the kind must be known before the text is
    // read.
    const message = text('message', bullet.text_limit);
    const isFree = isNoble && me.vip_badge_level >= free_bullet_comment;
    // A free comment goes through the wallet too, with a price of 0, so that the answer has a
    // balance in either case.
    const coin = world.wallet.pay(me, isFree ? 0 : bullet.coin);
    const content = flyingBullet(bullet, message, input.fields.background_color);
    return {
      coin,
      payment: world.streams.recordPayment(stream, { by: me, type: 'BulletComment', content }),
    };
  },
  // ownStream is called for its refusals alone: the host and administrators get an empty answer,
  // others notYours.
  toggleGroupChat: (request) => void ownStream(request),
  toggleVideoChat: (request) => void ownStream(request),
  fetchLiveRTMToken: ({ world, me }) => ({ agora: { ...voiceToken(world, me), type: 'rtm' } }),
  fetchGameUrl: ({ world, me, text }) => {
    // The game is opened with a pass that stands for the admitted member, so the address carries
    // the pass and not the member's token.
    const pass = world.games.admit(me, world.games.withId(text('game_id')));
    return { url: world.files.address(`/games/play?pass=${pass}`) };
  },
  applyForOfficialStreamer: ({ world, me }) => ({ success: world.payouts.apply(me) }),

  setLiveListRank: (request) => {
    administrator(request);
    const { world, member, number } = request;
    const stream = world.streams.of(member('user_id'));
    if (!stream) throw roomEnded();
    // Places start at 1. A request with rank 0 and no minutes puts the room first for 180 minutes
    // from now.
    const place = Math.max(1, number('rank'));
    const minutes = number('expire_minutes') || RANK_MINUTES;
    stream.rank = { place, until: world.clock.now() + minutes * MINUTE };
    return { status: 'ok', message: `Rank ${place}` };
  },
  addBeautifulUser: (request) => {
    administrator(request);
    Object.assign(request.member('user_id'), { is_selected: true });
  },
  removeBeautifulUser: (request) => {
    administrator(request);
    Object.assign(request.member('user_id'), { is_selected: false });
  },

  channelCreate: ({ world, me, text, number }) => {
    // The time of creation also marks that the channel exists, and channelDestroy clears it.
    const created_channel_at = world.clock.text();
    // A negative price becomes 0.
    const price = Math.max(0, number('price'));
    Object.assign(me, { created_channel_at, channel_title: text('title', LONGEST_INTRO), price });
    return { created_channel_at };
  },
  // Title and price stay on the member. Only the mark of an existing channel goes.
  channelDestroy: ({ me }) => void Object.assign(me, { created_channel_at: undefined }),

  startLiveStream: accepted,
  stopLiveStream: accepted,
  updateStreamTime: (request) => void ownStream(request),
};

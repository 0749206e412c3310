/*
 * Decides which changes in a live room's node become app events. Each row takes a child, or a
 * value computed from several, and pairs a test for news with an action, which mostly sends an
 * event. The test gets the new value and the last one seen, which is undefined for a room that has
 * shown none yet. The exported lists group the rows by occasion, and `tellNews` runs them; some
 * rows stand in two lists, so a change to one affects both.
 */
import { EventBus, type EventName, type Events } from '@/core/EventBus';
import { sameId } from '@/core/sameId';
import { type Id, session } from '@/core/session/state';
import { RTMManager } from '../RTMManager';
import { membersOf } from './memberList';
import type { RoomNode } from './RoomNode';
import { tellEnvelopes } from './tellEnvelopes';
import {
  changed,
  changedFrom,
  every,
  filled,
  filledAnew,
  first,
  flagChanged,
  row,
} from './tellNews';
import { tellHistory } from './welcome';

interface RoomUsers {
  count: number;
  /**
   * Names the room that the count belongs to, as this event is also sent while the room is
   * minimized.
   */
  roomId: Id;
}

/**
 * Declaration merging adds these names to the bus's event map, so `as` accepts only a payload of
 * the type listed for its event.
 */
declare module '@/core/EventBus' {
  interface Events {
    /** Undefined when a minimized room is reopened. */
    RadioRoomUsers: RoomUsers | undefined;
    /** For `RadioManager`, which adds the voice service's data. */
    RadioVideoStreamingInfo: RoomNode['video_streaming_info'];
    ShowLikeMessageCover: true;
    RadioForceLeft: RoomNode['host_left'];
    /**
     * Sent again even when the value is the same, because `filled` does not compare it with the
     * last one.
     */
    RadioCampaign: RoomNode['radio_campaign'];
    RadioHourlyRanking: RoomNode['hourly_ranking'];
    /**
     * Sent when the total differs, so a change to the ranking alone is not reported.
     */
    RadioRoomGiftInfo: RoomNode['gift_info'];
    /**
     * A change of either part sends both. A count of 0 arrives as undefined, and a count that
     * disappears sends nothing by itself.
     */
    RadioRoomLikesCount: { likesCount?: number; streamerLevel: RoomNode['streamer_level'] };
    RadioRoomBackground: RoomNode['background_image'];
    /**
     * Undefined once the topic has been removed, since a removal is reported too.
     */
    RadioRoomTopic: RoomNode['topic'];
    RadioRoomSticker: RoomNode['sticker'];
    StreamerMute: boolean;
    RadioRoomShareUrl: RoomNode['share_url'];
    /**
     * `blockList` already includes the members of `blockListByAdmin`.
     */
    RadioRoomCommentBlacklist: { blockList: Id[]; blockListByAdmin: Id[] };
    RadioHostSelectBackground: RoomNode['host_select_background'];
    /**
     * The removal of an effect is not reported.
     */
    RadioRoomEffect: RoomNode['room_effect'];
    RadioShowRankUser: RoomNode['show_rank_user'];
    RadioRoomInteractiveEffect: RoomNode['room_interactive_effect'];
    RadioOnAirFeature: RoomNode['on_air_feature'];
    /**
     * A new room without seats sends nothing, because its rule starts from undefined. When the
     * last seat goes, undefined is sent.
     */
    RadioOnAir: RoomNode['on_air'];
    RadioPKInvitation: RoomNode['pk_invites'];
    RadioOnPKInformation: RoomNode['pk_info'];
    RadioMonsterChest: RoomNode['monster_chest'];
    /** True when the host is offline. */
    RadioRoomHostDisconnection: boolean;
    RadioRoomGuardianKnightUser: RoomNode['knight_user'];
    /**
     * A new room without a flag sends undefined, which differs from the false that its rule starts
     * from.
     */
    RadioRoomGuardianKnightSkinFlag: RoomNode['knight_skin_flag'];
    RadioRoomGuardianKnightDecoration: RoomNode['knight_decoration'];
    /** The same for the opponent's room. */
    OtherRadioRoomGiftInfo: RoomNode['gift_info'];
    OtherVideoStreamingUser: RoomNode['video_streaming_info'];
  }
}

/** Emits a value as this event. */
const as =
  <N extends EventName>(event: N) =>
  (value: Events[N]) =>
    EventBus.forward(event, value);

/** Reported once per room. */
export const onEntry = [
  row(
    'hasSendLikeMessageUsers',
    (members, last) => !last && !membersOf(members).some((id) => sameId(id, session.user?.id)),
    () => EventBus.emit('ShowLikeMessageCover', true),
  ),
  row('message_history', first, tellHistory),
];

/** News that are reported while the room is minimized, too. */
export const always = [
  row('concurent_users', filled, (count = 0, { id: roomId }) =>
    EventBus.emit('RadioRoomUsers', { count, roomId }),
  ),
  // A room that has ended must close its bubble.
  row('host_left', filled, as('RadioForceLeft')),
  row('video_streaming_info', changedFrom({}), as('RadioVideoStreamingInfo')),
  row('client_should_update_gift_info', every, (flag, room) => {
    // `sendRealTimeMessage` leaves the gift totals alone when this is false or 'no'; a missing
    // flag lets it add to them. Paid messages can be sent from a minimized room, so the flag is
    // followed there as well.
    room.updatesGifts = flag;
  }),
  row('rtm_config', filledAnew, (config = {}, room) => {
    // `sendRealTimeMessage` reads this copy to choose its channels. An empty configuration names
    // no senders, so nothing goes out over the voice service's channel.
    room.rtmConfig = config;
    RTMManager.sharedInstance().setRTMSendersAndListeners(config);
  }),
];

type GiftInfo = RoomNode['gift_info'];
/** Until the total is known every value is reported. */
const totalChanged = (info: GiftInfo, last?: { value: GiftInfo }) =>
  !last || info?.catnip_earned !== (last.value?.catnip_earned ?? 0);

/**
 * After a total of 5, another 5 is silent and 6 is reported. A value without a total is reported
 * each time, because undefined equals neither an earlier total nor the fallback 0.
 */
const totals = row('gift_info', totalChanged, as('RadioRoomGiftInfo'));
/**
 * This row and the other named ones are constants because `whileOpen` and `ofMembers` both contain
 * them.
 */
const celebrated = row('show_rank_user', filledAnew, as('RadioShowRankUser'));
const contest = row('pk_info', filledAnew, as('RadioOnPKInformation'));
// Members who have lost their seat are muted.
const seats = row('on_air', changedFrom(undefined), as('RadioOnAir'));
const knight = row('knight_user', changed, as('RadioRoomGuardianKnightUser'));
/** What names members. Reported again when somebody is blocked or unblocked, since the room shows it without them. */
export const ofMembers = [totals, celebrated, contest, seats, knight];

/** Reported while the room is visible. */
export const whileOpen = [
  row('red_envelopes', every, tellEnvelopes),
  row('radio_campaign', filled, as('RadioCampaign')),
  row('hourly_ranking', filledAnew, as('RadioHourlyRanking')),
  totals,
  row(
    (read) => ({
      likesCount: read('likes_count') || undefined,
      streamerLevel: read('streamer_level'),
    }),
    (likes, last) =>
      filledAnew(likes?.likesCount, last && { value: last.value?.likesCount }) ||
      filledAnew(likes?.streamerLevel, last && { value: last.value?.streamerLevel }),
    (likes) => likes && EventBus.emit('RadioRoomLikesCount', likes),
  ),
  row('background_image', filledAnew, as('RadioRoomBackground')),
  row('topic', changed, as('RadioRoomTopic')),
  row('sticker', changed, as('RadioRoomSticker')),
  row('streamer_mute', flagChanged, (isMute = false) => EventBus.emit('StreamerMute', isMute)),
  row('share_url', changed, as('RadioRoomShareUrl')),
  row('comment_blacklist', changed, (members, { blockListByAdmin }) => {
    // The values of the stored list are the members, not its keys: with 9 blocked by the admin, `{
    // 7: 101 }` gives `[9, 101]`. A room without a list still passes on the admin's.
    const blockList = [...blockListByAdmin, ...membersOf(members)];
    EventBus.emit('RadioRoomCommentBlacklist', { blockList, blockListByAdmin });
  }),
  row('host_select_background', filledAnew, as('RadioHostSelectBackground')),
  row('room_effect', filledAnew, as('RadioRoomEffect')),
  celebrated,
  row('room_interactive_effect', filledAnew, as('RadioRoomInteractiveEffect')),
  row('on_air_feature', changed, as('RadioOnAirFeature')),
  row('pk_invites', filledAnew, as('RadioPKInvitation')),
  contest,
  row('monster_chest', filledAnew, as('RadioMonsterChest')),
  seats,
  row(
    (read) => {
      // A missing state stays undefined instead of counting as offline; only a stored `online` is
      // inverted, so false becomes true.
      const { online } = read('online_state') ?? {};
      return online === undefined ? undefined : !online;
    },
    flagChanged,
    (isOffline = false) => EventBus.emit('RadioRoomHostDisconnection', isOffline),
  ),
  knight,
  row('knight_skin_flag', changedFrom(false), as('RadioRoomGuardianKnightSkinFlag')),
  row('knight_decoration', filledAnew, as('RadioRoomGuardianKnightDecoration')),
];

/** Reported for the opponent's room. */
export const ofOpponent = [
  row('gift_info', totalChanged, as('OtherRadioRoomGiftInfo')),
  row('video_streaming_info', changedFrom({}), as('OtherVideoStreamingUser')),
];

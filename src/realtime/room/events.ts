import type { Id } from '@/core/session/state';
import type { RealTimeMessage } from '../RealTimeMessage';
import type { RedEnvelope, RoomNode } from './RoomNode';

export interface RoomUsers {
  count: number;
  roomId: Id;
}

export interface OpenEnvelope extends Pick<RedEnvelope, 'available_at'> {
  /** The same moment in milliseconds. */
  timestamp: number;
  envelopeName: string;
}

/** A streamer animation, a vote and the monster game are told as the service keeps them. */
type ServiceRecord = Record<string, unknown>;

declare module '@/core/EventBus' {
  interface Events {
    /** The room has shown its first value. */
    RadioRoomRealTimeEventSetup: undefined;
    /** Messages that came over any channel; `RadioManager` drops those it knows and passes the others on. */
    SetRadioManagerMessages: RealTimeMessage;
    SetRadioManagerRoomUsers: RoomUsers;
    /** Nothing when a minimized room comes back. */
    RadioRoomUsers: RoomUsers | undefined;
    /** What was said before the member came, for `RadioManager` to replay. */
    RadioMessageHistory: RealTimeMessage[];
    SendBatchMessages: RealTimeMessage[] | RealTimeMessage;
    /** For `RadioManager`, which joins it with what the voice service knows. */
    RadioVideoStreamingInfo: RoomNode['video_streaming_info'];
    ShowLikeMessageCover: true;

    /** False when there are none any more. */
    RadioRoomRedEnvelopes: OpenEnvelope[] | false;
    RadioForceLeft: RoomNode['host_left'];
    RadioCampaign: RoomNode['radio_campaign'];
    RadioHourlyRanking: RoomNode['hourly_ranking'];
    RadioRoomGiftInfo: RoomNode['gift_info'];
    RadioRoomLikesCount: { likesCount?: number; streamerLevel: RoomNode['streamer_level'] };
    RadioRoomBackground: RoomNode['background_image'];
    RadioRoomPanelBackground: string | undefined;
    RadioRoomTopic: RoomNode['topic'];
    RadioRoomSticker: RoomNode['sticker'];
    StreamerMute: boolean;
    RadioRoomShareUrl: RoomNode['share_url'];
    RadioRoomCommentBlacklist: { blockList: Id[]; blockListByAdmin: Id[] };
    RadioHostSelectBackground: RoomNode['host_select_background'];
    RadioRoomEffect: RoomNode['room_effect'];
    RadioShowRankUser: RoomNode['show_rank_user'];
    RadioRoomInteractiveEffect: RoomNode['room_interactive_effect'];
    RadioOnAirFeature: RoomNode['on_air_feature'];
    RadioOnAir: RoomNode['on_air'];
    RadioPKInvitation: RoomNode['pk_invites'];
    RadioOnPKInformation: RoomNode['pk_info'];
    RadioMonsterChest: RoomNode['monster_chest'];
    /** True when the host went offline. */
    RadioRoomHostDisconnection: boolean;
    RadioRoomGuardianKnightUser: RoomNode['knight_user'];
    RadioRoomGuardianKnightSkinFlag: RoomNode['knight_skin_flag'];
    RadioRoomGuardianKnightDecoration: RoomNode['knight_decoration'];

    /** The same of the room against which this one plays. */
    OtherRadioRoomGiftInfo: RoomNode['gift_info'];
    OtherVideoStreamingUser: RoomNode['video_streaming_info'];

    RadioRoomUserUpgradeGifts: unknown;
    RadioStreamerAnimation: ServiceRecord[] | ServiceRecord;
    RadioVote: ServiceRecord;
    RadioRoomGbanPresent: unknown;
    RadioRoomRadioMonsterData: ServiceRecord[];
    RadioRoomRadioMonsterCurrentHp: Record<string, number>;
    RadioRoomIntroMessage: { value: string };
    RadioRoomAnnouncement: unknown;
  }
}

import { session } from '@/core/session/state';

/** The subject of an opened link or notification. */
export const PNType = {
  ForumDetail: 1,
  Tab: 2,
  Call: 3,
  Message: 4,
  Live: 5,
  Survey: 6,
  MatchVOIP: 7,
  PreimumChatOnline: 9,
  RadioLive: 10,
  ShareLive: 11,
  ShareCampaign: 12,
  ShareStreamer: 13,
  WhoViewsU: 14,
  ShareProfile: 15,
  GroupDonate: 16,
  Spotlight: 17,
  SchoolEmailVerify: 18,
  SchoolEmailConfirm: 19,
  ForumTab: 20,
} as const;
export type PNType = (typeof PNType)[keyof typeof PNType];

/** A link's content, of which anything may be missing. */
export interface LinkKeys {
  readonly pnType?: string;
  /** Stands for all other keys of an app link, which the server keeps. */
  readonly code?: string;
  readonly push_id?: string;
  readonly is_from_ol?: string;
  /** A member: a streamer, a host on air, or anybody else. */
  readonly streamerId?: string;
  readonly user_id?: string;
  readonly userId?: string;
  /** A live room. */
  readonly share_id?: string;
  readonly forum_detail?: string;
  readonly tab?: string;
  readonly action?: string;
  /** A call. */
  readonly rid?: string;
  /** The kind of a message. */
  readonly t?: string;
  readonly success?: string;
  /** A record, which only a notification can bring: a link has nothing but texts. */
  readonly mate?: unknown;
  readonly campaignUrl?: string;
  readonly groupRoomId?: string;
  readonly pnValue?: string;
  readonly id_token?: string;
}

type Test = (keys: LinkKeys) => unknown;

const has =
  (...needed: (keyof LinkKeys)[]): Test =>
  (keys) =>
    needed.every((key) => keys[key]);
const named =
  (name: string, ...needed: (keyof LinkKeys)[]): Test =>
  (keys) =>
    keys.pnType === name && has(...needed)(keys);

/** The first test that holds decides: older notifications have no name, and are known by what they carry. */
const tests: readonly (readonly [PNType, Test])[] = [
  [PNType.ShareStreamer, has('streamerId')],
  [PNType.ForumDetail, (keys) => keys.forum_detail && session.user?.forumConfig?.enabled],
  [PNType.Tab, has('tab')],
  [PNType.Call, has('rid')],
  [PNType.Message, ({ t }) => t === 'message' || t === 'audio_message'],
  [PNType.Live, named('live')],
  [PNType.Survey, named('survey')],
  [PNType.ShareProfile, named('share_profile')],
  [PNType.MatchVOIP, has('success', 'mate')],
  [PNType.PreimumChatOnline, named('angel_online', 'userId')],
  [PNType.RadioLive, named('radio_live')],
  [PNType.ShareLive, named('radio_share_live')],
  [PNType.ShareCampaign, named('live_share_campaign', 'campaignUrl')],
  [PNType.WhoViewsU, named('who_views_you')],
  [PNType.GroupDonate, named('group_donate', 'groupRoomId')],
  [PNType.Spotlight, named('spotlight_report')],
  [PNType.SchoolEmailVerify, named('school_email_verify')],
  [PNType.SchoolEmailConfirm, named('email_confirm')],
  [PNType.ForumTab, named('forum_tab')],
];

export const classify = (keys: LinkKeys): PNType | undefined =>
  tests.find(([, holds]) => holds(keys))?.[0];

/** What a live room's messages are about. The value is their `type` once they have been received. */
export const MessageType = {
  Join: 'join',
  Message: 'message',
  Gift: 'gift',
  Follow: 'follow',
  IntroMessage: 'IntroMessage',
  Welcome: 'Welcome',
  GiftMarquee: 'GiftMarquee',
  GameMarquee: 'GameMarquee',
  RedEnvolopeMarquee: 'RedEnvolopeMarquee',
  FollowHint: 'FollowHint',
  CampaignPromotion: 'CampaignPromotion',
  BulletComment: 'BulletComment',
  Picture: 'Picture',
  Game: 'Game',
  StoreMessage: 'StoreMessage',
  LikeThis: 'LikeThis',
  ShareStreaming: 'ShareStreaming',
  ShareStreamingLink: 'ShareStreamingLink',
  GbanSoldOutHint: 'g_ban_last_hit',
  Monster: 'monster',
  MonsterNotificationPrepare: 'monster_notification_prepare',
  MonsterNotificationStart: 'monster_notification_start',
  MonsterReport: 'monster_report',
  MonsterHighAttackMarquee: 'monster_high_attack_marquee',
  MonsterLastHitMarquee: 'monster_last_hit_marquee',
  StreamRoomPkNotificationStart: 'stream_room_pk_notification_start',
  StreamRoomPkNotificationEnd: 'stream_room_pk_notification_end',
  StreamRoomPkNotificationLeave: 'stream_room_pk_notification_leave',
} as const;
export type MessageType = (typeof MessageType)[keyof typeof MessageType];

interface Kind {
  type: MessageType;
  /** Stands in the conversation. All others go to whoever plays them. */
  isLine: boolean;
  /** Only the service says this. */
  isNotice: boolean;
  /** The member's own comes back from the room, and is shown then. */
  comesBack: boolean;
}

const said = (type: MessageType, rest: Partial<Kind> = {}): Kind => ({
  type,
  isLine: true,
  isNotice: false,
  comesBack: false,
  ...rest,
});
const noticed = (type: MessageType, isLine = false) =>
  said(type, { isLine, isNotice: true, comesBack: true });

/** By the name under which each travels. What is missing here never does: the app adds it to the conversation itself. */
const kinds = new Map<string, Kind>([
  ['join', said(MessageType.Join, { comesBack: true })],
  ['message', said(MessageType.Message)],
  // It becomes a line when no more of the same follow.
  ['gift', said(MessageType.Gift, { isLine: false })],
  ['follow', said(MessageType.Follow, { comesBack: true })],
  ['like_this', said(MessageType.LikeThis, { comesBack: true })],
  ['BulletComment', said(MessageType.BulletComment, { isLine: false })],
  ['Picture', said(MessageType.Picture)],
  ['store_message', said(MessageType.StoreMessage)],
  ['monster', said(MessageType.Monster)],
  ['CampaignPromotion', noticed(MessageType.CampaignPromotion, true)],
  ['Game', noticed(MessageType.Game, true)],
  ['gift_marquee', noticed(MessageType.GiftMarquee)],
  ['game_marquee', noticed(MessageType.GameMarquee)],
  ['redEnvolope_marquee', noticed(MessageType.RedEnvolopeMarquee)],
  ['g_ban_last_hit', noticed(MessageType.GbanSoldOutHint)],
  ['monster_notification_prepare', noticed(MessageType.MonsterNotificationPrepare, true)],
  ['monster_notification_start', noticed(MessageType.MonsterNotificationStart, true)],
  ['monster_report', noticed(MessageType.MonsterReport)],
  ['monster_high_attack_marquee', noticed(MessageType.MonsterHighAttackMarquee)],
  ['monster_last_hit_marquee', noticed(MessageType.MonsterLastHitMarquee)],
  ['stream_room_pk_notification_start', noticed(MessageType.StreamRoomPkNotificationStart, true)],
  ['stream_room_pk_notification_end', noticed(MessageType.StreamRoomPkNotificationEnd, true)],
  ['stream_room_pk_notification_leave', noticed(MessageType.StreamRoomPkNotificationLeave)],
]);

/** What a message that has come is; nothing for one that this app doesn't know. */
export const kindOf = (wireType: string): Kind | undefined => kinds.get(wireType);

import { Strings } from '@/i18n/Strings';

/** Decorations for others' live rooms, in the order in which they are offered. */
export const audienceKinds = [
  'user_badge',
  'user_message_background',
  'user_message_border',
  'user_join',
  'streamer_avatar',
] as const;

/** Decorations for the host's own room, and for their card in the lists. */
export const streamerKinds = [
  'streamer_badge',
  'streamer_sticker',
  'frames',
  'tag',
  'streamer_panel_background',
] as const;

export type Kind = (typeof audienceKinds)[number] | (typeof streamerKinds)[number];

export const kindTitles: Record<Kind, string> = {
  user_badge: Strings.userDecorate_userBadge,
  user_message_background: Strings.userDecorate_userMessageBackground,
  user_message_border: Strings.userDecorate_userMessageBorder,
  user_join: Strings.userDecorate_userJoin,
  streamer_avatar: Strings.userDecorate_streamerAvatar,
  streamer_badge: Strings.userDecorate_streamerBadge,
  streamer_sticker: Strings.userDecorate_streamerSticker,
  frames: Strings.userDecorate_frames,
  tag: Strings.userDecorate_tag,
  streamer_panel_background: Strings.userDecorate_streamerPanelBackground,
};

/** Several badges can be worn at once, of everything else one. */
export const isWornTogether = (kind: Kind): kind is 'user_badge' | 'streamer_badge' =>
  kind === 'user_badge' || kind === 'streamer_badge';

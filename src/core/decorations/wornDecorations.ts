import {
  type ChoiceRecord,
  type Decoration,
  type DecorationKind,
  isChosen,
  type RewardRecord,
} from './LiveReward';

/** What a member's messages and seat look like to everybody in a live room. */
export interface WornDecorations {
  background?: string;
  border: Partial<Decoration>;
  join_effect?: string;
  join_effect_animation: Partial<Decoration>;
  user_badges: string[];
  message_avatar_border?: string;
  panel_avatar_border?: string;
}

/** Of what a member owns, what is chosen. A choice that is no longer owned counts as none. */
export function wornDecorations(owned: RewardRecord, chosen: ChoiceRecord): WornDecorations {
  const worn = (kind: DecorationKind) => owned[kind]?.find(isChosen(chosen[kind]));
  const badges = [...(owned.honor_badge ?? []), ...(owned.user_badge ?? [])];
  return {
    background: [worn('user_message_background')?.color].flat()[0],
    border: worn('user_message_border') ?? {},
    join_effect: worn('user_join')?.url,
    join_effect_animation: worn('user_join_animation') ?? {},
    user_badges: badges.filter(isChosen(chosen.user_badge)).map(({ url }) => url),
    message_avatar_border: worn('user_message_avatar_border')?.url,
    panel_avatar_border: worn('streamer_avatar')?.url,
  };
}

export const panelBackground = (owned: RewardRecord, chosen: ChoiceRecord) =>
  owned.streamer_panel_background?.find(isChosen(chosen.streamer_panel_background))?.url;

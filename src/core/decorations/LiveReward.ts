import { sameId } from '../sameId';
import type { Region } from '../session/regions';
import type { Id } from '../session/state';

/** Kinds of which a member shows several at once. */
type ListKind = 'user_badge' | 'streamer_badge' | 'honor_badge';
type SingleKind =
  | 'badge'
  | 'frames'
  | 'tag'
  | 'streamer_sticker'
  | 'streamer_avatar'
  | 'streamer_panel_background'
  | 'user_join'
  | 'user_join_animation'
  | 'user_message_border'
  | 'user_message_background'
  | 'user_message_avatar_border';
export type DecorationKind = ListKind | SingleKind;

type Corner = 'top_left' | 'top_right' | 'bottom_left' | 'bottom_right';

export interface Decoration {
  id: Id;
  /** A remote picture when it contains "http", else the name of one of the app's own. Mere colours have none. */
  url: string;
  /** One colour, or those of a gradient. */
  color?: string | string[];
  /** Lie over a border. An empty address draws nothing. */
  corner_images?: { [C in Corner]?: string };
  text?: string;
  name?: string;
  /** When the member loses it; without a date it stays. */
  clear_at?: string;
}

/** What one member owns. */
export type RewardRecord = { [K in DecorationKind]?: Decoration[] };
/**
 * What one member has chosen to show. An empty text says that it shall be nothing; kinds of which the member has never
 * chosen are missing, and the database forgets empty lists.
 */
export type ChoiceRecord = { [K in ListKind]?: Id[] | '' | null } & {
  [K in SingleKind]?: Id | null;
};

type ByMember<T> = { [R in Region]?: { [memberId: string]: T } };
export type LiveReward = ByMember<RewardRecord>;
export type CustomRewardSetting = ByMember<ChoiceRecord>;

/** Whether an item is the chosen one, or one of the chosen. */
export const isChosen = (choice: Id | Id[] | null | undefined) => (item: { id?: Id }) =>
  [choice].flat().some((id) => sameId(id, item.id));

import type { Decoration } from '@/core/decorations/LiveReward';
import { safePicture, withSafePictures } from '@/core/safePictures';
import type { Id } from '@/core/session/state';
import { ModelMapper } from '@/models/ModelMapper';
import { type Field, flag, number, raw, serverRecord, text } from '@/models/serverRecord';

const look = <T>(key: string): Field<T> => ({ key, read: withSafePictures });
/** Where a picture stands, or the name of one of the app's own. */
export const picture = (key: string): Field<string> => ({ key, read: safePicture });

class Looks extends serverRecord({
  name: text('name'),
  avatar: picture('avatar'),
  /** True for a man. */
  gender: flag('gender'),
  gLevel: number('gLevel'),
  vipBadgeLevel: number('vipBadgeLevel'),
  /** They don't want their VIP level to be seen. */
  hideBadge: flag('hideBadge'),
  isAdmin: flag('isAdmin'),
  official: flag('official'),
  groupId: raw<Id | null>('groupId'),
  groupBadge: look<{ text?: string; url?: string }>('groupBadge'),
  /** 1 to 3: the place among those who have given the host most. */
  donatorsRanking: number('donatorsRanking'),
  panelAvatarBorder: picture('panelAvatarBorder'),
  message_avatar_border: picture('message_avatar_border'),
  user_badges: look<string[]>('user_badges'),
  background: text('background'),
  border: look<Pick<Decoration, 'color' | 'corner_images'>>('border'),
  join_effect: picture('join_effect'),
  join_effect_animation: look<{
    url?: string;
    border_color?: string[];
    background_color?: string[];
  }>('join_effect_animation'),
}) {}

/** Somebody as the messages of live rooms describe them, with everything they wear. */
export interface Speaker extends Looks {
  id: Id;
}

/** What another device says of somebody, as far as it can be shown; nothing when it doesn't say who it is. */
export function readSpeaker(sent: unknown): Speaker | undefined {
  const { id } = Object(sent);
  if (typeof id !== 'number' && typeof id !== 'string') return undefined;
  return { ...ModelMapper(sent, Looks), id };
}

import type { Decoration } from '@/core/decorations/LiveReward';
import { safePicture, withSafePictures } from '@/core/safePictures';
import type { Id } from '@/core/session/state';
import { ModelMapper } from '@/models/ModelMapper';
import { type Field, flag, number, raw, serverRecord, text } from '@/models/serverRecord';

const look = <T>(key: string): Field<T> => ({ key, read: withSafePictures });
/** The address of a picture, or the name of a built-in one. */
export const picture = (key: string): Field<string> => ({ key, read: safePicture });

class Looks extends serverRecord({
  name: text('name'),
  avatar: picture('avatar'),
  /** True for a man. */
  gender: flag('gender'),
  gLevel: number('gLevel'),
  vipBadgeLevel: number('vipBadgeLevel'),
  /** Hides the VIP level. */
  hideBadge: flag('hideBadge'),
  isAdmin: flag('isAdmin'),
  official: flag('official'),
  groupId: raw<Id | null>('groupId'),
  groupBadge: look<{ text?: string; url?: string }>('groupBadge'),
  /** The rank among the host's largest donors, from 1 to 3. */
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

/** A member in the messages of live rooms, with all decorations. */
export interface Speaker extends Looks {
  id: Id;
}

/** Reads a member from another device's message; undefined without an id. */
export function readSpeaker(sent: unknown): Speaker | undefined {
  const { id } = Object(sent);
  if (typeof id !== 'number' && typeof id !== 'string') return undefined;
  return { ...ModelMapper(sent, Looks), id };
}

import type { User } from '@/models/User';
import { pictureNamed } from '../images';

const names: { readonly [badge: number]: string } = {
  1: 'img_avatar_badge_cnyhat',
  2: 'img_avatar_badge_pig',
  3: 'img_avatar_badge_spring',
};

/** A badge on some members' pictures at New Year. */
export const seasonalBadge = (member?: Pick<User, 'cnyBadge'>) =>
  pictureNamed(names[member?.cnyBadge ?? 0]);

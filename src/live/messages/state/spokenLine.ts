import { equalMe } from '@/core/session/member';
import type { ChatLine } from '../ChatLine';

/** What a screen reader says of a line by itself: the words of others and of the app, not who comes, gives and likes. */
export function spokenLine({ type, user, mention = '', text }: ChatLine): string | undefined {
  if (!text || (user && (type !== 'message' || equalMe(user)))) return undefined;
  return user ? `${user.name}: ${mention}${text}` : text;
}

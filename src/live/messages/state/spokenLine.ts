import { equalMe } from '@/core/session/member';
import type { ChatLine } from '../ChatLine';

/** The text that a screen reader announces: words of others and of the app, but not arrivals, gifts and likes. */
export function spokenLine({ type, user, mention = '', text }: ChatLine): string | undefined {
  if (!text || (user && (type !== 'message' || equalMe(user)))) return undefined;
  return user ? `${user.name}: ${mention}${text}` : text;
}

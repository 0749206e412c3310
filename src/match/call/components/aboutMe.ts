import { isInJP } from '@/core/session/languages';
import { session } from '@/core/session/state';
import type { User } from '@/models/User';

/** The partner's interests. */
export const aboutMe = ({ interests }: User): string =>
  session.user?.hideMatcherConfig?.hide_intro
    ? ''
    : (interests ?? []).map(({ title }) => title).join(', ');

/** The first interest of a member holds all of them. */
const listOf = (member?: Pick<User, 'interests'>): string[] =>
  (member?.interests?.[0]?.title ?? '').split(',').map((item) => item.trim());

/** Common interests, in the member's spelling. Only for members in Japan. */
export function sharedInterests(partner?: Pick<User, 'interests'>, me = session.user): string[] {
  if (!isInJP()) return [];
  const theirs = new Set(listOf(partner).map((item) => item.toLowerCase()));
  const found = new Map<string, string>();
  for (const item of listOf(me)) {
    const key = item.toLowerCase();
    if (key && theirs.has(key) && !found.has(key)) found.set(key, item);
  }
  return [...found.values()];
}

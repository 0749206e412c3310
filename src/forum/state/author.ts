import { readable } from '@/core/readable';
import { readMarkup, type Span } from '@/core/readMarkup';
import type { ArticleJson } from '@/models/ArticleJson';
import { ModelMapper } from '@/models/ModelMapper';
import { User } from '@/models/User';

export const authorOf = ({ user }: ArticleJson): User => ModelMapper(user, User) ?? new User();

/** What the post says. Only the app's own accounts write markup; what others write stands as it is. */
export function spansOf({ user, title = '' }: ArticleJson): Span[] {
  if (user?.official) return readMarkup(title);
  return title ? [{ text: readable(title) }] : [];
}

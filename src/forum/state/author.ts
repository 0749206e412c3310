import { readable } from '@/core/readable';
import { readMarkup, type Span } from '@/core/readMarkup';
import type { ArticleJson } from '@/models/ArticleJson';
import { ModelMapper } from '@/models/ModelMapper';
import { User } from '@/models/User';

export const authorOf = ({ user }: ArticleJson): User => ModelMapper(user, User) ?? new User();

/** The text of a post. Markup is read only from the app's own accounts. */
export function spansOf({ user, title = '' }: ArticleJson): Span[] {
  if (user?.official) return readMarkup(title);
  return title ? [{ text: readable(title) }] : [];
}

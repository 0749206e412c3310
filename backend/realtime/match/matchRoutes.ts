import type { World } from '../../world/World';
import type { HttpRoutes } from '../httpRoutes';
import type { MatchLine } from './MatchLine';

/** What the match server answers beside its socket. */
export function matchRoutes({ members }: World, line: MatchLine): HttpRoutes {
  const refusal = { reply: { error: { message: 'Please sign in again.' } } };
  return {
    'GET /match_status': ({ token }) => {
      const member = members.withToken(token);
      return member ? { reply: line.statusOf(member) } : refusal;
    },
    'POST /mark_match_status_as_read': ({ token }) => {
      const member = members.withToken(token);
      if (member) line.markAsRead(member);
      return member ? { reply: {} } : refusal;
    },
  };
}

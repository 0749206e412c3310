import type { Handler } from '../../http/ApiRequest';
import type { MatchLine } from './MatchLine';

/** What the match server answers beside its socket. */
export const matchRoutes = (line: MatchLine): Record<string, Handler> => ({
  'GET /match_status': ({ me }) => line.statusOf(me),
  'POST /mark_match_status_as_read': ({ me }) => void line.markAsRead(me),
});

import type { Handler } from '../../http/ApiRequest';
import type { MatchLine } from './MatchLine';

/** The match server's routes beside its socket. */
export const matchRoutes = (line: MatchLine): Record<string, Handler> => ({
  'GET /match_status': ({ me, device }) => line.statusOf(me, device),
  'POST /mark_match_status_as_read': ({ me }) => line.markAsRead(me),
});

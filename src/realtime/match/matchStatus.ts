import type { Id } from '@/core/session/state';
import { uniqueId } from '@/platform/device';
import { request } from '@/platform/http';
import type { MatchStatus } from './events';

interface Server {
  baseUrl: string;
  token: string;
}

async function ask({ baseUrl, token }: Server, method: 'GET' | 'POST', path: string) {
  const headers = {
    Accept: 'application/json',
    'Content-Type': 'application/json',
    Authorization: `Bearer ${token}`,
  };
  const { body } = await request(`${baseUrl}${path}`, { method, headers });
  return JSON.parse(body);
}

/** The state of the member's search after a lost connection; undefined without an answer. */
export async function fetchMatchStatus(server: Server): Promise<MatchStatus | undefined> {
  try {
    // Each device has its own search.
    const path = `/match_status?device_token=${encodeURIComponent(uniqueId())}`;
    const status: MatchStatus & { error?: unknown } = await ask(server, 'GET', path);
    return status.error ? undefined : status;
  } catch {
    // The next connection tries again.
  }
}

export const markMatchStatusAsRead = (server: Server, mateId: Id) =>
  ask(server, 'POST', `/mark_match_status_as_read?mate_id=${encodeURIComponent(mateId)}`);

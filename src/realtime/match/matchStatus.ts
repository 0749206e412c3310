import { EventBus } from '@/core/EventBus';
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

/** Asks what became of the member's match while the connection was down. Without an answer nothing is restored. */
export async function restoreMatch(server: Server): Promise<void> {
  try {
    // Each device has a search of its own.
    const path = `/match_status?device_token=${encodeURIComponent(uniqueId())}`;
    const status: MatchStatus & { error?: unknown } = await ask(server, 'GET', path);
    if (!status.error) EventBus.emit('MatchRestore', status);
  } catch {
    // The next connection asks again.
  }
}

export const markMatchStatusAsRead = (server: Server, mateId: Id) =>
  ask(server, 'POST', `/mark_match_status_as_read?mate_id=${encodeURIComponent(mateId)}`);
